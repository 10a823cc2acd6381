namespace Engine.Animation;

/// <summary>The keys of one property, read in its type.</summary>
internal sealed class ClipChannel<T>(List<ClipKey> keys, Action<T> setter, Func<string, T> read, Func<T, T, float, T> mix) : ClipChannel
{
    private readonly T[] _values = [.. keys.Select(key => read(key.Value))];

    public override void Apply(float time)
    {
        var next = 0;
        while (next < keys.Count && keys[next].At <= time)
            next++;
        if (next == 0 || next == keys.Count)
        {
            setter(_values[Math.Max(0, next - 1)]);
            return;
        }
        var (from, to) = (keys[next - 1], keys[next]);
        setter(mix(_values[next - 1], _values[next], Easing.At(to.Ease, (time - from.At) / (to.At - from.At))));
    }
}
