// A band of light that wanders over the picture.
uniform float _Strength = 0.6;

vec4 shade()
{
    vec4 color = texture(picture, at) * tint;
    float way = fract((gl_FragCoord.x + gl_FragCoord.y * 0.5) / windowSize.x - time * 0.35);
    float light = smoothstep(0.08, 0.0, abs(way - 0.5)) * _Strength;
    return vec4(color.rgb + light * color.a, color.a);
}
