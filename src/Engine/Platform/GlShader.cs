using Silk.NET.OpenGL;

namespace Engine;

/// <summary>A compiled shader. Its values are found by name, each once.</summary>
internal sealed class GlShader
{
    private readonly GL _gl;
    private readonly uint _program;
    private readonly Dictionary<string, int> _places = [];

    public GlShader(GL gl, string name, string vertexSource, string fragmentSource)
    {
        _gl = gl;
        _program = gl.CreateProgram();
        var parts = new[] { Compile(name, ShaderType.VertexShader, vertexSource), Compile(name, ShaderType.FragmentShader, fragmentSource) };
        foreach (var part in parts)
            gl.AttachShader(_program, part);
        gl.LinkProgram(_program);
        foreach (var part in parts)
            gl.DeleteShader(part);
        if (gl.GetProgram(_program, ProgramPropertyARB.LinkStatus) == 0)
            throw new InvalidDataException($"shader '{name}': {gl.GetProgramInfoLog(_program).Trim()}");
        gl.UseProgram(_program);
        gl.Uniform1(PlaceOf("picture"), 0);
        gl.Uniform1(PlaceOf("behind"), 1);
    }

    public bool ShowsBehind => PlaceOf("behind") >= 0;

    public void Use(in Matrix4x4 projection, Vector2 windowSize)
    {
        _gl.UseProgram(_program);
        var numbers = projection;
        unsafe
        {
            _gl.UniformMatrix4(PlaceOf("projection"), 1, false, (float*)&numbers);
        }
        _gl.Uniform2(PlaceOf("windowSize"), windowSize);
        _gl.Uniform1(PlaceOf("time"), (float)GameTime.Unscaled.Now);
    }

    /// <summary>Further pictures take the texture units from 2 on.</summary>
    public void Set(ShaderValues values, ref int unit)
    {
        foreach (var (name, value) in values.Floats)
            _gl.Uniform1(PlaceOf(name), value);
        foreach (var (name, value) in values.Vectors)
            _gl.Uniform4(PlaceOf(name), value);
        foreach (var (name, value) in values.Textures)
        {
            if (value is not GlTexture { IsDestroyed: false } texture)
                continue;
            _gl.ActiveTexture(TextureUnit.Texture0 + unit);
            _gl.BindTexture(TextureTarget.Texture2D, texture.Name);
            _gl.Uniform1(PlaceOf(name), unit++);
        }
        _gl.ActiveTexture(TextureUnit.Texture0);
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

    private int PlaceOf(string name)
    {
        if (!_places.TryGetValue(name, out var place))
            _places[name] = place = _gl.GetUniformLocation(_program, name);
        return place;
    }
}
