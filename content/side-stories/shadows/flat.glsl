// All of the picture in one colour.
vec4 shade()
{
    return tint * texture(picture, at).a;
}
