using Orvat.DeveVudodad.Match3.Impl.Core;
using Orvat.DeveVudodad.Match3.Impl.Core.Items;

namespace Orvat.DeveVudodad.Match3.Impl;

/// <summary>Lets contents slide into view from behind a mask: how much of one is seen follows from its way to the slot.</summary>
public sealed class TouchAndFeelAppearingSystem(MatchThreeSettings settings) : IAppearingSystem
{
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

    private void Show(BaseSlotContent content, float progress)
    {
        content.ApplyVisualChange(progress);
        content.Transform.LocalPosition = content.Transform.LocalPosition with { Z = progress < 1 ? settings.MasksDepth : 0 };
    }

    /// <summary>Nothing is left of a way that has no length.</summary>
    private static float GetShare(float rest, float whole) => whole == 0 ? 0 : rest / whole;
}
