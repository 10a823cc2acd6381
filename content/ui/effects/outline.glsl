// A soft line of light along the edge of a hole; it is as bright as the shadow is dark.
vec4 shade()
{
    float across = 1.0 - abs(at.y * 2.0 - 1.0);
    float light = smoothstep(0.0, 1.0, across) * tint.a;
    return vec4(vec3(1.0, 0.93, 0.72) * light, light);
}
