/*
 * Checks a level only if at least one slot holds the ancient artifact; without one the answer is
 * an empty array, whatever curtains the level has. Check then yields up to two messages, one for
 * forbidden neighbours and one for curtains, and the caller collects them into an array.
 */
using Orvat.DeveVudodad.Match3.Impl.Core;
using Orvat.DeveVudodad.Match3.Impl.Core.Items;
using Orvat.Framework;
using Orvat.HollinOfUsko.Match3.Impl.AncientArtifact;

namespace Orvat.HollinOfUsko.LevelsChart.Impl.Validators;

/// <summary>Whoever repaints the field shares it with nobody who minds, and is covered whole or not at all.</summary>
public sealed class AncientArtifactValidator : BaseLevelDesignValidator
{
    [Authored] private UskoAncientArtifact _ancientArtifact = null!;
    [Authored] private Curtain _curtain = null!;
    [Authored] private SelectableInEditorContent<BaseSlotContent>[] _forbiddenContent = [];

    public override void Initialize(IDataProvider dataProvider)
    {
    }

    public override string[] GetLevelDesignValidationMessages(LevelDesign design)
    {
        var artifacts = design.slots.FindAll(slot => slot.GetSlotContent(_ancientArtifact.SceneObject.Name) is not null);
        return artifacts.Count == 0 ? [] : [.. Check(design, artifacts)];
    }

    private IEnumerable<string> Check(LevelDesign design, List<SlotSettings> artifacts)
    {
        // One slot with such a content is enough, and the message comes once however many there
        // are.
        var forbidden = _forbiddenContent.GetNames();
        if (design.slots.Exists(slot => slot.HasAny(forbidden)))
            yield return "There is a content in level design that can't be with ancient artifact on same level";
        var curtains = design.hiddenAreas.FindAll(area => area.IsCurtain(_curtain));
        // Cover is tested only with exactly one curtain, against the position of each artifact's
        // slot. With no curtain the artifacts are all open, which is allowed.
        if (curtains.Count > 1)
            yield return "Amount of Curtains on level is more than one. It's forbidden!";
        else if (curtains is [var curtain] && artifacts.Exists(slot => !curtain.ContainsPoint(slot.position)))
            yield return "Curtain doesn't cover all ancient artifacts!";
    }
}
