#version 330

// The program defines BREAKS, BLURS and CLOSES as true or false.

in vec2 place;

out vec4 colour;

uniform sampler2D page;
uniform vec2 size;    // of the view in units
uniform vec4 filters; // white flash, broken glass, noise blur, circle; each from 0 to 1
uniform float seed;   // changes with every frame

float random(vec2 at)
{
    return fract(sin(dot(at, vec2(12.9898, 78.233))) * 43758.5453);
}

// Shards around the middle of the blow: which one, and how many units away its edge is.
vec3 shard(vec2 at)
{
    vec2 from = at - size * vec2(0.47, 0.56);
    // Long and narrow outside, small splinters inside.
    vec2 grid = vec2(atan(from.y, from.x) * 2.2282, log(length(from) + 12.0) * 2.1);
    vec2 cell = floor(grid);
    float nearest = 9.0, second = 9.0;
    vec2 owner = cell;
    for (int y = -1; y <= 1; y++)
    {
        for (int x = -1; x <= 1; x++)
        {
            vec2 other = cell + vec2(x, y);
            vec2 key = vec2(mod(other.x, 14.0), other.y); // once around
            float away = distance(grid, other + 0.15 + 0.7 * vec2(random(key), random(key + 7.7)));
            if (away < nearest) { second = nearest; nearest = away; owner = key; }
            else second = min(second, away);
        }
    }
    return vec3(owner, (second - nearest) * (length(from) + 12.0) * 0.45);
}

vec3 seen(vec2 at)
{
    return texture(page, clamp(at, vec2(0.001), vec2(0.999))).rgb;
}

void main()
{
    vec2 at = place;
    float crack = 0.0, shine = 0.0;
    if (BREAKS)
    {
        vec3 piece = shard(at * size);
        vec2 tilt = vec2(random(piece.xy + 3.1), random(piece.xy + 5.3)) - 0.5;
        at += tilt * 0.07 * filters.y;
        crack = (1.0 - smoothstep(0.7, 2.6, piece.z)) * filters.y;
        shine = (random(piece.xy) - 0.45) * 0.3 * filters.y;
    }

    vec3 result;
    if (BLURS)
    {
        const int steps = 12;
        float reach = filters.z * 100.0 / size.x;
        float start = random(place * size + seed);
        result = vec3(0.0);
        for (int i = 0; i < steps; i++) result += seen(at + vec2(((float(i) + start) / float(steps) - 0.5) * 2.0 * reach, 0.0));
        result /= float(steps);
        result += (start - 0.5) * 0.12 * filters.z;
    }
    else result = seen(at);

    result += shine;
    result = mix(result, vec3(0.93, 0.97, 1.0), crack * 0.85);
    // Skills flash many times a second: a weak flash lights the view from its rim and leaves the fight in sight.
    float rim = smoothstep(0.2, 0.75, distance(place, vec2(0.5)));
    result *= 1.0 + 0.22 * filters.x;
    float square = filters.x * filters.x;
    result = mix(result, vec3(1.0), mix(0.6 * rim * filters.x, 1.0, square * square * filters.x));

    if (CLOSES)
    {
        // The frame closes on the middle of the fight.
        float open = (1.0 - filters.w) * length(size) * 0.56;
        float outside = smoothstep(open - 6.0, open + 6.0, distance(place * size, size * vec2(0.5, 0.52)));
        result = mix(result, vec3(0.055, 0.067, 0.22), outside);
    }
    colour = vec4(result, 1.0);
}
