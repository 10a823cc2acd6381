// Turns what is red towards yellow and leaves white alone.
uniform float _Amount = 0.6;

vec4 shade()
{
    vec4 color = texture(picture, at) * tint;
    return vec4(color.r, mix(color.g, color.r, _Amount), color.b, color.a);
}
