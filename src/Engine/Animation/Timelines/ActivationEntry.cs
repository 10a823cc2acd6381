namespace Engine.Animation;

/// <summary>Keeps an object active for a time, and inactive before and after.</summary>
public sealed class ActivationEntry : TimelineEntry
{
    public float Seconds { get; set; }

    /// <summary>Leaves the object active when the entry is over.</summary>
    public bool Stays { get; set; }

    public override float Duration => Seconds;

    public override TimelineAction Bind(SceneObject target)
    {
        target.SetActive(false);
        return new Showing(target, Stays);
    }

    private sealed class Showing(SceneObject target, bool stays) : TimelineAction
    {
        public override void Begin() => target.SetActive(true);

        public override void Apply(float time)
        {
        }

        public override void End()
        {
            if (!stays && target.Exists())
                target.SetActive(false);
        }
    }
}
