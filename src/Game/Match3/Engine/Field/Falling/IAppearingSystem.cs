using Orvat.DeveVudodad.Match3.Impl.Core.Items;

namespace Orvat.DeveVudodad.Match3.Impl;

/// <summary>Shows how far a content has come into view, or out of it.</summary>
public interface IAppearingSystem
{
    void StartAppearing(BaseSlotContent? content);

    void StartHiding(BaseSlotContent? content);

    void ApplyAppearing(BaseSlotContent? content, bool needRecalculateAppearingProgress);

    void ApplyHiding(BaseSlotContent? content);
}
