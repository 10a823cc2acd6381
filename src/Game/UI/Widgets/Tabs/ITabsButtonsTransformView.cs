namespace Orvat.Framework.Gui;

/// <summary>One part of a tab's look.</summary>
public interface ITabsButtonsTransformView
{
    void Active();

    void Deactivated();
}
