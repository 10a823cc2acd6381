using System.Globalization;
using System.Reflection;

namespace Engine.Animation;

/// <summary>A clip bound to one object: finds its components and properties once, then writes them at any time.</summary>
internal sealed class ClipPose
{
    private readonly List<ClipChannel> _channels = [];

    public ClipPose(AnimationClip clip, SceneObject root)
    {
        foreach (var track in clip.Tracks)
        {
            // A figure may lack a part that its clips move.
            if (track.Keys.Count > 0 && (track.Path.Length == 0 ? root : root.Find(track.Path)) is { } target && Bind(track, target) is { } channel)
                _channels.Add(channel);
        }
    }

    public void Apply(float time)
    {
        foreach (var channel in _channels)
            channel.Apply(time);
    }

    private static ClipChannel? Bind(ClipTrack track, SceneObject target)
    {
        if (track.Member == "Active")
            return new ClipChannel<bool>(track.Keys, isActive => target.SetActive(isActive), bool.Parse, Keep);
        var (typeName, memberName) = track.Member.Split('.') is [var type, var member] ? (type, member) : ("", track.Member);
        foreach (var component in target.Components)
        {
            if (!IsNamed(component.GetType(), typeName))
                continue;
            var property = component.GetType().GetProperty(memberName, BindingFlags.Instance | BindingFlags.Public | BindingFlags.IgnoreCase);
            if (property?.SetMethod is not null)
                return Create(property, track.Keys, component);
        }
        return null;
    }

    private static bool IsNamed(Type type, string name)
    {
        for (var current = type; current is not null; current = current.BaseType)
            if (current.Name == name)
                return true;
        return false;
    }

    private static ClipChannel? Create(PropertyInfo property, List<ClipKey> keys, Component component)
    {
        var type = property.PropertyType;
        if (type == typeof(float))
            return Channel(text => ReadNumbers(text)[0], float.Lerp);
        if (type == typeof(Vector2))
            return Channel(text => ReadNumbers(text) is { Length: > 1 } n ? new Vector2(n[0], n[1]) : new Vector2(ReadNumbers(text)[0]), Vector2.Lerp);
        if (type == typeof(Vector3))
            return Channel(ReadVector3, Vector3.Lerp);
        if (type == typeof(Color))
            return Channel(Color.Parse, Color.Lerp);
        if (type == typeof(bool))
            return Channel(bool.Parse, Keep);
        return type == typeof(Sprite) ? Channel(text => Assets.Load<Sprite>(text)!, Keep) : null;

        ClipChannel Channel<T>(Func<string, T> read, Func<T, T, float, T> mix) =>
            new ClipChannel<T>(
                keys, property.SetMethod!.CreateDelegate<Action<T>>(component), text => text.Length > 0 ? read(text) : (T)property.GetValue(component)!, mix);
    }

    private static T Keep<T>(T from, T to, float share) => from;

    /// <summary>Two numbers leave z as it is authored most: 0; one number is meant for all three.</summary>
    private static Vector3 ReadVector3(string text) => ReadNumbers(text) switch
    {
        [var all] => new Vector3(all),
        [var x, var y] => new Vector3(x, y, 0),
        var numbers => new Vector3(numbers[0], numbers[1], numbers[2]),
    };

    private static float[] ReadNumbers(string text) =>
        [.. text.Split(' ', StringSplitOptions.RemoveEmptyEntries).Select(number => float.Parse(number, CultureInfo.InvariantCulture))];
}
