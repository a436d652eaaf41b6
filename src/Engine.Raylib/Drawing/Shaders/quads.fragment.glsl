#version 330

in vec2 place;
in vec4 cover;
in vec4 flashed;
in vec2 looks;

out vec4 colour;

uniform sampler2D page;

void main()
{
    // Colours are multiplied with their opacity all the way, so edges never darken and light is just colour that covers nothing.
    vec4 paper = texture(page, place);
    paper.rgb = mix(paper.rgb, vec3(dot(paper.rgb, vec3(0.3, 0.59, 0.11))), looks.x);
    paper.rgb = mix(paper.rgb, flashed.rgb * paper.a, flashed.a);
    colour = paper * cover;
}
