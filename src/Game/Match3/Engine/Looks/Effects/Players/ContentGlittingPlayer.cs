using Orvat.DeveVudodad.Match3.Impl.Core.Items;
using Orvat.DeveVudodad.Match3.Impl.Core.Items.Chips;

namespace Orvat.DeveVudodad.Match3.Impl.Core;

/// <summary>Lets contents glitter, each once a pass.</summary>
public sealed class ContentGlittingPlayer(SessionInfo sessionInfo)
{
    private readonly HashSet<BaseSlotContent> _glitting = [];
    private readonly HashSet<BaseSlotContent> _processed = [];

    public bool IsComplete => _glitting.Count == 0;

    /// <summary>Begins a pass.</summary>
    public void InitWave() => _processed.Clear();

    public void ProcessContentGlitting(BaseSlotContent? content, Action? onComplete)
    {
        if (!content.Exists()
            || content.IsDestroying
            || content.ParentSlot.OrNone() is { IsUnderHiddenArea: true }
            || sessionInfo.rule is not { IsFieldEffectsActive: true }
            // Its landing would last longer, and whatever waits for it come later.
            || content is BaseChip { IsLanding: true }
            // The whole field and a goal may both begin with it, and it would jerk.
            || content.IsGlitting
            || !_processed.Add(content))
        {
            onComplete?.Invoke();
            return;
        }
        _glitting.Add(content);
        content.IsGlitting = true;
        // A content that is killed on the way never reports its end.
        content.OnKillingStarted += Finish;
        content.StartRoutine(content.StartGlitting(Finish));

        void Finish()
        {
            content.OnKillingStarted -= Finish;
            content.IsGlitting = false;
            if (_glitting.Remove(content))
                onComplete?.Invoke();
        }
    }
}
