// Comes into sight, and shines brighter the more it is asked to.
uniform float _Show = 1.0;
uniform float _Activate = 0.0;
uniform float _Glow = 0.0;

vec4 shade()
{
    vec4 color = texture(picture, at) * tint * _Show;
    float light = min(_Glow + _Activate * (0.8 + 0.2 * sin(time * 5.0)), 1.0);
    // Lines and eyes stay dark, or it would fade.
    light *= smoothstep(0.4, 0.7, dot(color.rgb, vec3(0.3, 0.6, 0.1)) / max(color.a, 0.01));
    return vec4(mix(color.rgb, vec3(1.0, 0.97, 0.7) * color.a, light), color.a);
}
