// Bends what lies behind, the more the steeper the picture's opacity rises or falls.
uniform float _DisplacementPower;

vec4 shade()
{
    vec2 reach = 5.0 / vec2(textureSize(picture, 0));
    vec2 slope = vec2(
        texture(picture, at + vec2(reach.x, 0.0)).a - texture(picture, at - vec2(reach.x, 0.0)).a,
        texture(picture, at - vec2(0.0, reach.y)).a - texture(picture, at + vec2(0.0, reach.y)).a);
    // Where it is flat it shows what is there, so it needs no soft edge.
    vec2 place = gl_FragCoord.xy / windowSize - slope * windowSize.yy / windowSize * tint.a * _DisplacementPower;
    return vec4(texture(sharpBehind, place).rgb, 1.0) * step(0.01, texture(picture, at).a);
}
