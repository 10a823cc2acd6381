// Bands of light that wander over the water. They run through the whole window, so that they pass from tile to tile.
vec4 shade()
{
    vec4 color = texture(picture, at) * tint;
    vec2 place = gl_FragCoord.xy / windowSize.y * 46.0;
    float bend = sin(place.y * 0.55 + time * 0.5) * 1.6;
    float wave = sin(place.x * 0.9 + bend + time * 0.7) * sin(place.y * 1.25 + sin(place.x * 0.45 - time * 0.4) * 1.4 - time * 0.55);
    float water = clamp((color.b - color.r) * 2.5, 0.0, 1.0);
    return vec4(mix(color.rgb, vec3(color.a), smoothstep(0.55, 0.95, wave) * 0.3 * water), color.a);
}
