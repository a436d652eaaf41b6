#version 330

layout(location = 0) in vec4 position;
layout(location = 1) in vec2 uv;
layout(location = 2) in vec4 tint;
layout(location = 3) in vec4 flash;
layout(location = 4) in vec4 look;

out vec2 place;
out vec4 cover;
flat out vec4 flashed;
flat out vec2 looks;

void main()
{
    gl_Position = vec4(position.xy / GUARD_BAND, position.zw);
    place = uv;
    cover = vec4(tint.rgb * tint.a, tint.a);
    flashed = flash;
    looks = look.xy;
}
