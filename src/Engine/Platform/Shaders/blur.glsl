// Shows what lies behind, out of focus by _Radius pixels, where the picture is opaque.
uniform float _Radius;

vec4 shade()
{
    vec2 middle = gl_FragCoord.xy / windowSize;
    vec2 step = _Radius / windowSize;
    float detail = log2(max(_Radius * 0.5, 1.0));
    vec3 sum = textureLod(behind, middle, detail).rgb;
    for (int i = 0; i < 12; i++)
    {
        float turn = float(i) * 2.399963;
        float reach = sqrt((float(i) + 0.5) / 12.0);
        sum += textureLod(behind, middle + vec2(cos(turn), sin(turn)) * reach * step, detail).rgb;
    }
    float cover = texture(picture, at).a * tint.a;
    return vec4(sum / 13.0 * tint.rgb / max(tint.a, 0.001) * cover, cover);
}
