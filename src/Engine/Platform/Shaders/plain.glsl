vec4 shade()
{
    return texture(picture, at) * tint;
}
