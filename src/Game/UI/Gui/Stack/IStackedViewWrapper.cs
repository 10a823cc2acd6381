namespace Orvat.Framework.Gui;

/// <summary>A window in the stack.</summary>
public interface IStackedViewWrapper
{
    /// <summary>The hash code of the window's template, by which others recognise it; -1 when unknown.</summary>
    int TemplateHashCode { get; }

    /// <summary>The same of the window that was on top before.</summary>
    int PreviousTemplateHashCode { get; }

    IStackedViewWrapper? PreviousViewWrapper { get; }

    /// <summary>Whether the window, or a view that belongs to it, has such a component.</summary>
    bool IsContained<T>() where T : class;
}
