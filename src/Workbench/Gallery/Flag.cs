/*
 * Rebuilds the mesh of the MeshRenderer beside it in each update, as one strip of 25 vertex pairs
 * per stripe, bent by a wave that runs with the scaled time.
 */
using System.Numerics;
using Engine;

namespace Workbench.Gallery;

/// <summary>A mesh that code writes anew each frame: striped cloth in the wind.</summary>
public sealed class Flag : Component
{
    private const int Columns = 24;

    private Mesh _mesh = null!;

    [Authored]
    public Vector2 Size { get; set; } = new(2, 1.2f);

    [Authored]
    public List<Color> Stripes { get; set; } = [Color.White];

    protected override void OnWake() => _mesh = SceneObject.RequireComponent<MeshRenderer>().Mesh;

    protected override void OnUpdate()
    {
        _mesh.Clear();
        var time = (float)GameTime.Scaled.Now;
        for (var stripe = 0; stripe < Stripes.Count; stripe++)
            for (var column = 0; column <= Columns; column++)
            {
                var share = column / (float)Columns;
                // The factor share holds the cloth still at x = 0 and lets the swing grow towards
                // the free end.
                var wave = MathF.Sin(share * 7 - time * 5) * share;
                // Cloth that turns away from the light is darker.
                var light = 0.86f + 0.14f * MathF.Cos(share * 7 - time * 5);
                var rgba = (Stripes[stripe] * new Color(light, light, light)).ToRgba();
                for (var edge = 0; edge < 2; edge++)
                {
                    // With two stripes and a height of 1.2, the first spans 0.6 to 0 and the
                    // second 0 to -0.6, before the wave is added.
                    var y = Size.Y * (0.5f - (stripe + edge) / (float)Stripes.Count) + wave * 0.14f;
                    _mesh.Vertices.Add(new Vertex(new Vector3(share * Size.X, y, 0), new Vector2(0.5f), rgba));
                }
                // A stripe's first pair has nothing to its left; joining it would tie it to the
                // end of the stripe before.
                if (column == 0)
                    continue;
                var last = _mesh.Vertices.Count - 1;
                _mesh.AddTriangle(last - 3, last - 2, last - 1);
                _mesh.AddTriangle(last - 2, last, last - 1);
            }
    }
}
