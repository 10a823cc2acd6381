namespace Orvat.Framework.Platforms;

public static class NativeDialog
{
    private const string Template = "platforms/mobile-dialog-neutral";

    /// <summary>Shows a question with three answers over everything else and returns at once. Any answer closes it.</summary>
    public static void OpenDialog(
        string title,
        string message,
        string accept,
        string neutral,
        string decline,
        Action? acceptAction,
        Action? neutralAction,
        Action? declineAction) =>
        Engine.Assets.Load<MobileDialogNeutral>(Template)?.Create()
            .SetUp(title, message, accept, neutral, decline, acceptAction, neutralAction, declineAction);
}
