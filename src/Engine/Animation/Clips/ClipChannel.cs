namespace Engine.Animation;

internal abstract class ClipChannel
{
    public abstract void Apply(float time);
}
