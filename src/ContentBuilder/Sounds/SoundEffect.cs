namespace ContentBuilder.Sounds;

/// <summary>Works on everything that sounds together.</summary>
internal abstract class SoundEffect : SoundElement
{
    /// <summary>How long it is heard after the last sound, in seconds.</summary>
    public abstract float Tail { get; }

    public abstract void Apply(float[] left, float[] right);
}
