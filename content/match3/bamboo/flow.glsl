// Light that runs along a stalk to its left end. All stalks lie in one picture: this is the own place there.
uniform vec4 _OwnPlace = vec4(0.0, 0.0, 1.0, 1.0);
uniform float _Flow = 0.0;

vec4 shade()
{
    vec4 color = texture(picture, at) * tint;
    vec2 part = (at - _OwnPlace.xy) / _OwnPlace.zw;
    float place = fract(part.x + _Flow + (part.y - 0.5) * 0.3);
    float light = smoothstep(0.32, 0.5, place) * (1.0 - smoothstep(0.5, 0.68, place));
    return vec4(mix(color.rgb, vec3(color.a), light * 0.34 * smoothstep(0.35, 0.6, color.g)), color.a);
}
