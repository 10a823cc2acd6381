// Light and dark cells by turns, and around them lamps that glow by turns.
const float Rim = 0.0234;

float inside(vec2 part, float top)
{
    const float Radius = 0.14;
    vec2 low = vec2(Rim), high = vec2(1.0 - Rim, 1.0 - top);
    vec2 away = abs(part - (low + high) / 2.0) - (high - low) / 2.0 + Radius;
    float distance = length(max(away, 0.0)) + min(max(away.x, away.y), 0.0) - Radius;
    return clamp(0.5 - distance / fwidth(at.x), 0.0, 1.0);
}

vec4 shade()
{
    if (extra.x >= 0.0)
    {
        vec4 color = texture(picture, extra) * tint;
        float turn = mod(floor((at.x + at.y) * 2.0), 2.0) * 3.1416;
        float lamp = smoothstep(0.75, 0.95, color.r);
        return vec4(color.rgb * (1.0 - lamp * (0.17 + 0.17 * sin(time * 1.8 + turn))), color.a);
    }
    vec2 cell = floor(at);
    vec2 part = at - cell;
    bool isDark = mod(cell.x + cell.y, 2.0) > 0.5;
    vec3 color = isDark ? vec3(0.192, 0.184, 0.439) : vec3(0.224, 0.216, 0.490);
    color = mix(color, color * 0.78, inside(part, Rim));
    color = mix(color, isDark ? vec3(0.235, 0.227, 0.510) : vec3(0.275, 0.267, 0.565), inside(part, Rim + 0.031));
    return vec4(color, 1.0) * tint;
}
