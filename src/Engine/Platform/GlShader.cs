/*
 * Links a vertex and a fragment shader into one program and feeds its uniforms. The constructor
 * ties the engine's own names to fixed places and texture units, then lists the other active
 * uniforms with their declared values. For drawing, Use must come before Set, because uniforms are
 * written to whichever program is current. Set writes the whole list anew, so nothing lingers from
 * an earlier batch.
 */
using Silk.NET.OpenGL;

namespace Engine;

/// <summary>
/// A compiled shader. What a batch does not set has the value that the shader itself declares, whatever was drawn before.
/// </summary>
internal sealed class GlShader
{
    private readonly GL _gl;
    private readonly uint _program;
    /// <summary>
    /// Places are -1 where the shader lacks or doesn't use the name; OpenGL silently ignores writes
    /// to -1, so no caller has to check.
    /// </summary>
    private readonly int _projection;
    private readonly int _windowSize;
    private readonly int _time;
    private readonly List<GlShaderValue> _values = [];

    /// <summary>
    /// Throws InvalidDataException with the driver's message when compiling or linking fails;
    /// GlShaders catches it for named shaders and falls back to the plain one.
    /// </summary>
    public GlShader(GL gl, string name, string vertexSource, string fragmentSource)
    {
        _gl = gl;
        _program = gl.CreateProgram();
        var parts = new[] { Compile(name, ShaderType.VertexShader, vertexSource), Compile(name, ShaderType.FragmentShader, fragmentSource) };
        foreach (var part in parts)
            gl.AttachShader(_program, part);
        gl.LinkProgram(_program);
        // Deleting only marks them: OpenGL keeps a shader as long as it is attached to a program.
        foreach (var part in parts)
            gl.DeleteShader(part);
        if (gl.GetProgram(_program, ProgramPropertyARB.LinkStatus) == 0)
            throw new InvalidDataException($"shader '{name}': {gl.GetProgramInfoLog(_program).Trim()}");
        gl.UseProgram(_program);
        _projection = PlaceOf("projection");
        _windowSize = PlaceOf("windowSize");
        _time = PlaceOf("time");
        gl.Uniform1(PlaceOf("picture"), 0);
        gl.Uniform1(PlaceOf("behind"), 1);
        gl.Uniform1(PlaceOf("sharpBehind"), 1);
        ShowsBehind = PlaceOf("behind") >= 0;
        ShowsSharpBehind = PlaceOf("sharpBehind") >= 0;
        FindValues();
    }

    public bool ShowsBehind { get; }

    public bool ShowsSharpBehind { get; }

    public void Use(in Matrix4x4 projection, Vector2 windowSize)
    {
        _gl.UseProgram(_program);
        // A local copy has a fixed address on the stack, which a parameter passed by reference
        // does not.
        var numbers = projection;
        unsafe
        {
            // Not transposed: OpenGL reads the rows of Matrix4x4 as columns, which turns its
            // row-vector convention into the column vectors of GLSL.
            _gl.UniformMatrix4(_projection, 1, false, (float*)&numbers);
        }
        _gl.Uniform2(_windowSize, windowSize);
        _gl.Uniform1(_time, (float)GameTime.Unscaled.Now);
    }

    /// <summary>Gives each value what the drawable sets, or else its material, or else the shader.</summary>
    public void Set(ShaderValues? own, ShaderValues? shared, GlTexture white)
    {
        // The first two units hold the drawable's picture and what lies behind it.
        var unit = 2;
        foreach (var value in _values)
        {
            switch (value.Type)
            {
                case UniformType.Float:
                    // Only null falls through to the next source, so a value set to 0 still counts
                    // as set.
                    _gl.Uniform1(value.Place, own?.FindFloat(value.Name) ?? shared?.FindFloat(value.Name) ?? value.Initial.X);
                    break;
                case UniformType.FloatVec2:
                    var pair = Vector(value);
                    _gl.Uniform2(value.Place, pair.X, pair.Y);
                    break;
                case UniformType.FloatVec3:
                    var triple = Vector(value);
                    _gl.Uniform3(value.Place, triple.X, triple.Y, triple.Z);
                    break;
                case UniformType.FloatVec4:
                    _gl.Uniform4(value.Place, Vector(value));
                    break;
                case UniformType.Sampler2D:
                    var texture = own?.GetTexture(value.Name) ?? shared?.GetTexture(value.Name);
                    _gl.ActiveTexture(TextureUnit.Texture0 + unit);
                    // A texture that is unset or gone becomes the white one, so the sampler never
                    // shows what an earlier batch left in this unit.
                    _gl.BindTexture(TextureTarget.Texture2D, (GlTexture.Of(texture) ?? white).Name);
                    // Units are handed out in list order: two samplers get 2 and 3.
                    _gl.Uniform1(value.Place, unit++);
                    break;
            }
        }
        // Later bindings go to the active unit, so it must be 0 again.
        if (unit > 2)
            _gl.ActiveTexture(TextureUnit.Texture0);

        Vector4 Vector(in GlShaderValue value) => own?.FindVector(value.Name) ?? shared?.FindVector(value.Name) ?? value.Initial;
    }

    private unsafe void FindValues()
    {
        var count = (uint)_gl.GetProgram(_program, ProgramPropertyARB.ActiveUniforms);
        for (var i = 0u; i < count; i++)
        {
            var name = _gl.GetActiveUniform(_program, i, out _, out var type);
            if (name is "projection" or "windowSize" or "time" or "picture" or "behind" or "sharpBehind")
                continue;
            // A shorter type fills only the first parts: a float lands in X, the rest stays 0.
            var initial = Vector4.Zero;
            // Read straight after linking, while the program still holds the values declared in
            // its source. Samplers have none worth keeping, as Set gives them a unit.
            if (type != UniformType.Sampler2D)
                _gl.GetUniform(_program, PlaceOf(name), (float*)&initial);
            _values.Add(new GlShaderValue(name, PlaceOf(name), type, initial));
        }
    }

    private uint Compile(string name, ShaderType type, string source)
    {
        var shader = _gl.CreateShader(type);
        _gl.ShaderSource(shader, source);
        _gl.CompileShader(shader);
        if (_gl.GetShader(shader, ShaderParameterName.CompileStatus) == 0)
            throw new InvalidDataException($"shader '{name}': {_gl.GetShaderInfoLog(shader).Trim()}");
        return shader;
    }

    private int PlaceOf(string name) => _gl.GetUniformLocation(_program, name);
}
