namespace Orvat.DeveVudodad.Match3.Impl.Core;

/// <summary>Objects of the scene and what lies below them.</summary>
public static partial class Utils
{
    /// <summary>Back to where its parent is, upright and in full size.</summary>
    public static void Reset(this Transform transform)
    {
        transform.LocalPosition = Vector3.Zero;
        transform.LocalRotation = Vector3.Zero;
        transform.LocalScale = Vector3.One;
    }

    public static void DestroyChilds(this Transform transform, bool immediate = false)
    {
        foreach (var child in transform.SceneObject.Children.ToArray())
            if (immediate)
                child.DestroyNow();
            else
                child.Destroy();
    }

    /// <summary>In tree order, each child followed by what lies below it.</summary>
    public static IEnumerable<Transform> AllChild(this Transform transform, bool all = true)
    {
        foreach (var child in transform.SceneObject.Children)
        {
            yield return child.Transform;
            if (!all)
                continue;
            foreach (var inside in child.Transform.AllChild())
                yield return inside;
        }
    }

    public static IEnumerable<Transform> AndAllChild(this Transform transform, bool all = true) => transform.AllChild(all).Prepend(transform);
}
