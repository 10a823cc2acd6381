// Lies over everything as a colour, but for a round light at _TargetPosition, in pixels from the lower left.
uniform vec4 _TargetPosition = vec4(-100000.0);
uniform float _Radius = 0.2;     // as a share of the window's height

vec4 shade()
{
    float away = distance(gl_FragCoord.xy, _TargetPosition.xy) / windowSize.y;
    return texture(picture, at) * tint * mix(0.18, 1.0, smoothstep(_Radius * 0.55, _Radius, away));
}
