// The pictures of a cell and of the border lie in one texture: these are their places there.
uniform vec4 _Earth = vec4(0.0, 0.0, 1.0, 1.0);
uniform vec4 _Border = vec4(0.0, 0.0, 1.0, 1.0);

vec4 shade()
{
    bool isBorder = extra.x >= 0.0;
    vec2 part = isBorder ? extra : clamp(at, 0.01, 0.99);
    vec4 place = isBorder ? _Border : _Earth;
    return texture(picture, place.xy + vec2(part.x, 1.0 - part.y) * place.zw) * tint;
}
