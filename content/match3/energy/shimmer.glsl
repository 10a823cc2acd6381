// A soap film: bands of rose, gold and green that drift over the veil.
vec4 shade()
{
    vec4 color = texture(picture, at) * tint;
    vec2 place = gl_FragCoord.xy / windowSize.y * 12.0;
    float bend = sin(place.x * 1.1 + time * 0.35) + sin(place.y * 0.9 - time * 0.28);
    vec3 film = 0.5 + 0.5 * cos(vec3(0.0, 2.1, 4.2) + place.x + place.y + bend * 1.3 + time * 0.25);
    return vec4(min(color.rgb + (film - 0.35) * 0.28 * color.a, vec3(color.a)), color.a);
}
