#version 330

in vec2 place;
in vec4 cover;
flat in vec4 flashed;
flat in vec2 looks;

layout(location = 0, index = 0) out vec4 colour;
layout(location = 0, index = 1) out vec4 hidden; // how much of what is behind disappears

uniform sampler2D page;

void main()
{
    // Colours are multiplied with their opacity all the way, so edges never darken.
    vec4 paper = texture(page, place);
    paper.rgb = mix(paper.rgb, vec3(dot(paper.rgb, vec3(0.3, 0.59, 0.11))), looks.x);
    paper.rgb = mix(paper.rgb, flashed.rgb * paper.a, flashed.a);
    colour = paper * cover;
    // Paper hides by its opacity. Light hides only what would be brighter than white, so it never burns out.
    hidden = vec4(mix(colour.aaa, colour.rgb, looks.y), colour.a);
}
