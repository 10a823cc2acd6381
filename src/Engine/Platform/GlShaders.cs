using Silk.NET.OpenGL;

namespace Engine;

/// <summary>The engine's own shaders and those of content, compiled on first use.</summary>
internal sealed class GlShaders(GL gl)
{
    private const string Version = "#version 330 core\n";

    private readonly Dictionary<string, GlShader> _shaders = [];
    private readonly string _vertexSource = Version + ReadOwn("vertex");
    private readonly string _fragmentStart = Version + ReadOwn("fragment");

    /// <summary>A shader that is missing or does not compile is logged once and replaced by the plain one.</summary>
    public GlShader Get(string name)
    {
        if (!_shaders.TryGetValue(name, out var shader))
            _shaders[name] = shader = Compile(name);
        return shader;
    }

    private GlShader Compile(string name)
    {
        try
        {
            var source = ReadOwn(name.Length == 0 ? "plain" : name) ?? Assets.Load<TextAsset>(name)?.Text;
            if (source is not null)
                // Errors then name the lines of the shader's own file.
                return new GlShader(gl, name, _vertexSource, $"{_fragmentStart}\n#line 1\n{source}");
        }
        catch (InvalidDataException exception) when (name.Length > 0)
        {
            Log.Error(exception.Message);
        }
        return Get("");
    }

    private static string? ReadOwn(string name)
    {
        using var stream = typeof(GlShaders).Assembly.GetManifestResourceStream($"{name}.glsl");
        return stream is null ? null : new StreamReader(stream).ReadToEnd();
    }
}
