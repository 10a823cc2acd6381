// Shows what lies behind, out of focus by _Radius pixels, where the picture is opaque.
uniform float _Radius;

vec4 shade()
{
    vec2 middle = gl_FragCoord.xy / windowSize;
    vec2 step = _Radius / windowSize;
    vec3 sum = texture(behind, middle).rgb;
    for (int i = 0; i < 20; i++)
    {
        float turn = float(i) * 2.399963;
        float reach = sqrt((float(i) + 0.5) / 20.0);
        sum += texture(behind, middle + vec2(cos(turn), sin(turn)) * reach * step).rgb;
    }
    // What lies behind is a smaller copy, which shows until it is blurred enough.
    float cover = texture(picture, at).a * tint.a * smoothstep(0.0, 6.0, _Radius);
    return vec4(sum / 21.0 * tint.rgb / max(tint.a, 0.001) * cover, cover);
}
