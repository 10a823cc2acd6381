namespace Orvat.DeveVudodad.City.Impl;

/// <summary>Makes things paler and bluer the farther up the view they stand. Each child is a band of haze before all that lies behind its place.</summary>
public sealed class DistanceHaze : Component
{
    /// <summary>Where the first band begins, and how far up the next one follows, as shares of the view's height.</summary>
    [Authored] private float _first = 0.6f;
    [Authored] private float _step = 0.12f;

    protected override void OnLateUpdate()
    {
        if (Camera.Main is not { } camera)
            return;
        var view = camera.View;
        for (var i = 0; i < SceneObject.Children.Count; i++)
        {
            var band = SceneObject.Children[i].Transform;
            var height = view.Min.Y + (_first + i * _step) * view.Height;
            band.Position = new Vector3(view.Center.X, height, CityPerspective.GetDepth(height));
            band.LocalScale = new Vector3(view.Width / BandSize.X * 1.02f, (view.Max.Y - height) / BandSize.Y * 1.02f, 1);
        }
    }

    /// <summary>Of its picture, in units of the world.</summary>
    private static readonly Vector2 BandSize = new(0.08f, 2);
}
