#version 330

layout(location = 0) in vec4 position;
layout(location = 1) in vec2 uv;

out vec2 place;

void main()
{
    gl_Position = position;
    place = uv;
}
