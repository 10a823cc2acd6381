/*
 * Holds the authored settings of a booster, namely its hint texts, hint window and unlock
 * requirements, and exposes them read-only to the configs derived from it.
 */
namespace Orvat.DeveVudodad.Match3.Impl.Core;

/// <summary>A booster and the window that explains it.</summary>
public class BaseBoosterConfig : DataAsset
{
    [Authored] private bool _createHintWindow = true;
    [Authored] private bool _overrideDefaultWindow = false;
    /// <summary>
    /// May be null even when the override flag is set, since nothing here ties the two together.
    /// </summary>
    [Authored] private SceneObject? _hintWindowOverride = null;
    [Authored] private string _lockHintText = "";
    [Authored] private string _unlockHintText = "";
    [Authored] private string _freeHintText = "";
    /// <summary>
    /// Starts as an empty array, so a booster without requirements can be enumerated.
    /// </summary>
    [Authored] private IBoosterUnlockRequirementData[] _boosterUnlockRequirements = [];

    public bool CreateHintWindow => _createHintWindow;

    public string LockHintText => _lockHintText;

    public string UnlockHintText => _unlockHintText;

    public string FreeHintText => _freeHintText;

    public IBoosterUnlockRequirementData[] BoosterUnlockRequirements => _boosterUnlockRequirements;

    public bool OverrideHintWindow => _overrideDefaultWindow;

    public SceneObject? HintWindowOverrideTemplate => _hintWindowOverride;
}
