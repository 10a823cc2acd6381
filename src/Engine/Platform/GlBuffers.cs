using Silk.NET.OpenGL;

namespace Engine;

/// <summary>Vertices and indices on their way to the graphics card. Each upload gets fresh memory, so that none waits for the last picture.</summary>
internal sealed class GlBuffers
{
    private readonly GL _gl;
    private readonly uint _layout;
    private readonly uint _vertices;
    private readonly uint _indices;

    public unsafe GlBuffers(GL gl)
    {
        _gl = gl;
        _layout = gl.GenVertexArray();
        _vertices = gl.GenBuffer();
        _indices = gl.GenBuffer();
        gl.BindVertexArray(_layout);
        gl.BindBuffer(BufferTargetARB.ArrayBuffer, _vertices);
        gl.BindBuffer(BufferTargetARB.ElementArrayBuffer, _indices);
        var stride = (uint)sizeof(Vertex);
        Describe(0, 3, VertexAttribPointerType.Float, false, 0);
        Describe(1, 2, VertexAttribPointerType.Float, false, 12);
        Describe(2, 4, VertexAttribPointerType.UnsignedByte, true, 20);
        Describe(3, 2, VertexAttribPointerType.Float, false, 24);

        void Describe(uint place, int parts, VertexAttribPointerType type, bool isShare, nint offset)
        {
            gl.EnableVertexAttribArray(place);
            gl.VertexAttribPointer(place, parts, type, isShare, stride, (void*)offset);
        }
    }

    public void Bind() => _gl.BindVertexArray(_layout);

    public void Upload(ReadOnlySpan<Vertex> vertices, ReadOnlySpan<uint> indices)
    {
        Bind();
        _gl.BindBuffer(BufferTargetARB.ArrayBuffer, _vertices);
        _gl.BufferData(BufferTargetARB.ArrayBuffer, vertices, BufferUsageARB.StreamDraw);
        _gl.BufferData(BufferTargetARB.ElementArrayBuffer, indices, BufferUsageARB.StreamDraw);
    }

    public unsafe void Draw(int firstIndex, int count) =>
        _gl.DrawElements(PrimitiveType.Triangles, (uint)count, DrawElementsType.UnsignedInt, (void*)(firstIndex * sizeof(uint)));
}
