// Takes the colour out of a picture.
uniform float _Tone = 1.0;

vec4 shade()
{
    vec4 color = texture(picture, at) * tint;
    return vec4(mix(color.rgb, vec3(dot(color.rgb, vec3(0.3, 0.59, 0.11))), _Tone), color.a);
}
