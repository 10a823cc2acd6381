// The next colour rises in the bottle behind a wavy line. All bottles lie in one picture: these are their places there.
uniform vec4 _OwnPlace = vec4(0.0, 0.0, 1.0, 1.0);
uniform vec4 _CurrentColor = vec4(0.0, 0.0, 1.0, 1.0);
uniform vec4 _NextColor = vec4(0.0, 0.0, 1.0, 1.0);
uniform float _ChangeColor = 0.0;
uniform float _Glow = 0.0;

vec4 shade()
{
    vec2 part = (at - _OwnPlace.xy) / _OwnPlace.zw;
    vec4 current = texture(picture, _CurrentColor.xy + part * _CurrentColor.zw);
    vec4 next = texture(picture, _NextColor.xy + part * _NextColor.zw);
    float line = 1.0 - part.y + sin(part.x * 14.0 + time * 9.0) * 0.025;
    vec4 color = mix(current, next, _ChangeColor > 0.0 ? 1.0 - smoothstep(_ChangeColor * 1.2 - 0.06, _ChangeColor * 1.2, line) : 0.0) * tint;
    return vec4(mix(color.rgb, vec3(color.a), _Glow), color.a);
}
