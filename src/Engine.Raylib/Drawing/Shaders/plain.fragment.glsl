#version 330

// The cheap case of quads.fragment: a picture in its own colours.

in vec2 place;
in vec4 cover;

out vec4 colour;

uniform sampler2D page;

void main()
{
    colour = texture(page, place) * cover;
}
