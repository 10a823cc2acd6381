using Orvat.Framework;
using Orvat.Framework.Gui;

namespace Orvat.HollinOfUsko.Gui.Impl;

/// <summary>Shows some objects only on whole screens, and others only beside a cut-out.</summary>
public sealed class SafeAreaObjectsViewController : FrameworkBehaviour<IGui>
{
    [Inject] private IGui _guiModule = null!;

    [Authored] private ScreenSide _sidesToCheck = ScreenSide.Left | ScreenSide.Right | ScreenSide.Top | ScreenSide.Bottom;
    [Authored] private SafeScreenToleranceData _toleranceData = default;
    [Authored] private SceneObject?[] _fullScreenObjects = [];
    [Authored] private SceneObject?[] _safeScreenObjects = [];

    public void UpdateObjectsViewState()
    {
        var isSafeScreen = _guiModule.IsSafeScreenViewState(_sidesToCheck, _toleranceData);
        SetActive(_fullScreenObjects, !isSafeScreen);
        SetActive(_safeScreenObjects, isSafeScreen);
    }

    protected override void OnStart() => UpdateObjectsViewState();

    private static void SetActive(IEnumerable<SceneObject?> objects, bool isActive)
    {
        foreach (var target in objects)
            if (target.Exists())
                target.SetActive(isActive);
            else
                Log.Warning("Some object is null! Please check.");
    }
}
