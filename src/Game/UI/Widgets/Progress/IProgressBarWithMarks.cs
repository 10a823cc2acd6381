namespace Orvat.Framework.Gui;

/// <summary>A bar with marks on its way, which change as the bar passes them.</summary>
public interface IProgressBarWithMarks
{
    /// <summary>A share of the bar for each mark, in ascending order.</summary>
    float[] MarksValues { get; set; }

    /// <summary>For marks made from now on.</summary>
    void SetMarkTemplate(SceneObject template);
}
