layout(location = 0) in vec3 position;
layout(location = 1) in vec2 texturePosition;
layout(location = 2) in vec4 color;
layout(location = 3) in vec2 extraValues;

uniform mat4 projection;

out vec2 at;
out vec4 tint;
out vec2 extra;

void main()
{
    gl_Position = projection * vec4(position, 1.0);
    at = texturePosition;
    tint = vec4(color.rgb * color.a, color.a);
    extra = extraValues;
}
