#version 330

in vec4 position;
in vec2 uv;
in vec4 tint;
in vec4 flash;
in vec4 look;

out vec2 place;
out vec4 cover;
out vec4 flashed;
out vec2 looks;

void main()
{
    gl_Position = position;
    place = uv;
    cover = vec4(tint.rgb * tint.a, tint.a);
    flashed = flash;
    looks = look.xy;
}
