// A magnet wipes the rainbow away from one end or the other. All tiles lie in one picture: this is the tile's place there.
uniform vec4 _OwnPlace = vec4(0.0, 0.0, 1.0, 1.0);
uniform float _Way = 0.0;
uniform float _MoveOnTextureGradient = 0.0;

vec4 shade()
{
    vec2 part = (at - _OwnPlace.xy) / _OwnPlace.zw;
    // Straight on, to the left, to the right, and up.
    float along = _Way < 0.5 ? part.x
        : _Way < 1.5 ? atan(part.x, part.y) / 1.5708
        : _Way < 2.5 ? atan(part.x, 1.0 - part.y) / 1.5708
        : 1.0 - part.y;
    float left = _MoveOnTextureGradient >= 0.0 ? 1.0 - _MoveOnTextureGradient - along : along + _MoveOnTextureGradient;
    return texture(picture, at) * tint * (_MoveOnTextureGradient == 0.0 ? 1.0 : smoothstep(0.0, 0.06, left));
}
