// The picture holds distances from the letters' outline; extra holds the distance to cut at and how soft the cut is.
vec4 shade()
{
    float distance = texture(picture, at).a;
    float width = fwidth(distance) * 0.7 + extra.y;
    return tint * smoothstep(extra.x - width, extra.x + width, distance);
}
