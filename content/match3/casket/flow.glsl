// Mother of pearl: bands of rose, gold and green that run over the picture, once round with each turn of the value.
uniform float _Flow = 0.0;

vec4 shade()
{
    vec4 color = texture(picture, at) * tint;
    vec2 place = gl_FragCoord.xy / windowSize.y * 34.0;
    float band = place.x * 0.8 + place.y + sin(place.x * 1.3 - place.y * 0.7) * 0.9;
    vec3 film = 0.5 + 0.5 * cos(vec3(0.0, 2.1, 4.2) + band - _Flow * 6.2831853);
    return vec4(min(color.rgb * (0.78 + 0.4 * film), vec3(color.a)), color.a);
}
