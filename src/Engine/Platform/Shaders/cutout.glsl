// For masks: only the opaque part of the picture leaves a trace.
vec4 shade()
{
    vec4 color = texture(picture, at);
    if (color.a < 0.5)
        discard;
    return color;
}
