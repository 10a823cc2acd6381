// A line along a hole in a shadow: as dark as the shadow where it begins, clear towards the middle of the hole.
vec4 shade()
{
    return tint * smoothstep(1.0, 0.0, at.y);
}
