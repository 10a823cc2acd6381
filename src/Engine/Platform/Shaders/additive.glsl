// Adds its light to what lies behind.
vec4 shade()
{
    return vec4((texture(picture, at) * tint).rgb, 0.0);
}
