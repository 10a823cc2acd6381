namespace Orvat.DeveVudodad.Match3.Impl.Core;

/// <summary>Hands a picture and the renderer's size to its material.</summary>
public sealed class SpriteHelper : Component
{
    public void SetTeture(Texture texture)
    {
        if (GetComponent<SpriteRenderer>() is not { } renderer)
            return;
        renderer.Values ??= new ShaderValues();
        renderer.Values.Set("_Tex", texture);
        renderer.Values.Set("_Size", new Vector4(renderer.Bounds.Width, renderer.Bounds.Height, 0, 0));
    }
}
