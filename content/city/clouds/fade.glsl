// Lets all clouds come and go together.
uniform vec4 _Color = vec4(1.0);

vec4 shade()
{
    return texture(picture, at) * tint * vec4(_Color.rgb * _Color.a, _Color.a);
}
