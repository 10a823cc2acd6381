using Orvat.DeveVudodad.Match3.Impl.Core;
using Orvat.DeveVudodad.Match3.Impl.Core.Items;

namespace Orvat.DeveVudodad.Match3.Impl;

/// <summary>Reckons how much of a content is in view from its way to the slot.</summary>
public abstract class BaseAppearingSystem(MatchThreeSettings settings) : IAppearingSystem
{
    protected MatchThreeSettings Settings => settings;

    public void StartAppearing(BaseSlotContent? content)
    {
        if (!content.Exists())
            return;
        content.IsHiding.Value = false;
        content.AppearingStartDistanceToSlot = content.Transform.LocalPosition.Length();
        content.CalculatedDistanceToSlot = content.AppearingStartDistanceToSlot;
        content.IsAppearing.Value = true;
        ApplyAppearing(content, true);
    }

    public void StartHiding(BaseSlotContent? content)
    {
        if (!content.Exists() || content.IsHiding.Value)
            return;
        content.AppearingStartDistanceToSlot = settings.SlotSize;
        content.AppearingEndDistanceToSlot = settings.SlotSize - settings.ChipGenerationYOffset;
        content.CalculatedDistanceToSlot = content.Transform.LocalPosition.Length();
        content.IsHiding.Value = true;
        ApplyHiding(content);
    }

    public void ApplyAppearing(BaseSlotContent? content, bool needRecalculateAppearingProgress)
    {
        if (!content.Exists())
            return;
        if (needRecalculateAppearingProgress)
            content.AppearingProgress = 1 - GetShare(content.CalculatedDistanceToSlot, content.AppearingStartDistanceToSlot);
        Show(content, content.AppearingProgress);
    }

    public void ApplyHiding(BaseSlotContent? content)
    {
        if (!content.Exists())
            return;
        var end = content.AppearingEndDistanceToSlot;
        content.AppearingProgress = GetShare(content.CalculatedDistanceToSlot - end, content.AppearingStartDistanceToSlot - end);
        Show(content, content.AppearingProgress);
    }

    protected abstract void Show(BaseSlotContent content, float progress);

    /// <summary>Nothing is left of a way that has no length.</summary>
    private static float GetShare(float rest, float whole) => whole == 0 ? 0 : rest / whole;
}

/// <summary>Lets contents grow into view.</summary>
public sealed class AppearingSystem(MatchThreeSettings settings) : BaseAppearingSystem(settings)
{
    protected override void Show(BaseSlotContent content, float progress)
    {
        content.ApplyScaling(progress);
        content.ApplyVisualChange(progress);
    }
}

/// <summary>Lets contents slide into view from behind a mask.</summary>
public sealed class TouchAndFeelAppearingSystem(MatchThreeSettings settings) : BaseAppearingSystem(settings)
{
    protected override void Show(BaseSlotContent content, float progress)
    {
        content.ApplyVisualChange(progress);
        content.Transform.LocalPosition = content.Transform.LocalPosition with { Z = progress < 1 ? Settings.MasksDepth : 0 };
    }
}
