// Stands before every shader below and in content. A shader defines shade(): the colour at this point, alpha multiplied in.
in vec2 at;      // where in the picture, from its top left
in vec4 tint;    // the vertex colour, alpha multiplied in
in vec2 extra;   // the vertices' extra values

uniform sampler2D picture;
uniform sampler2D behind;    // what was drawn before, at a quarter of its size
uniform sampler2D sharpBehind;    // the same in its full size; a shader reads one of the two
uniform vec2 windowSize;
uniform float time;          // seconds since the game began

out vec4 result;

vec4 shade();

void main()
{
    result = shade();
}
