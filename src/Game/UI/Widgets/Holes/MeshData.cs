namespace Orvat.HollinOfUsko.Gui.Impl;

/// <summary>The triangles of a line: four corners for each piece.</summary>
public sealed record MeshData(Vector3[] Vertices, Vector2[] Uvs, int[] Triangles, Color[] Colors);
