// A band of light. Where it is and what it looks like stands packed in the vertices' extra values. A brightness of 0.2 is already a
// strong light: the smaller it is, the finer are the steps in which the place of each point arrives here.
vec4 shade()
{
    vec4 color = texture(picture, at) * tint;
    float rest = floor((extra.x + 0.5) / 64.0);
    float place = (extra.x - rest * 64.0) / 63.0;
    float softness = mod(rest, 64.0) / 63.0;
    float width = max(mod(floor(rest / 64.0), 64.0) / 63.0, 0.01);
    float brightness = floor(rest / 4096.0) / 63.0;
    float location = mod(extra.y, 4096.0) / 4095.0;
    float highlight = floor(extra.y / 4096.0) / 4095.0;

    // It comes in from outside and leaves altogether.
    float middle = mix(-width, 1.0 + width, location);
    float near = max(0.0, 1.0 - abs(place - middle) / width);
    float light = smoothstep(0.0, max(softness, 0.01), near) * min(brightness * 5.0, 1.0);
    vec3 lit = mix(color.rgb * 1.5, vec3(color.a), highlight * 0.7);
    return vec4(min(mix(color.rgb, lit, light), vec3(color.a)), color.a);
}
