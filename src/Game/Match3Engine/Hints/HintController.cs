/*
 * Brings the move hint and the goal hints of a level together. A goal hint is registered along
 * with the goal it belongs to and later cleared, while the move hint is shown, hidden and switched
 * on or off through separate calls. The controller's use lies between Initialize and Dispose.
 */
using Orvat.DeveVudodad.Match3.Impl.Core;
using Orvat.DeveVudodad.Match3.Impl.Core.LevelGoals;

namespace Orvat.DeveVudodad.Match3.Impl;

/// <summary>Shows a possible move, and the goals one after the other, while the level waits for the player.</summary>
public sealed class HintController : IInitializable, IDisposable
{
    [Inject] private IMatch3Scene _match3Scene = null!;
    [Inject] private IMatch3Module _match3Module = null!;
    [Inject] private Content _content = null!;
    [Inject] private IMatch3ResourcesProvider _match3ResourcesProvider = null!;
    [Inject] private IMatch3SessionInfoModule _sessionInfoModule = null!;

    /// <summary>
    /// Read from the provider at each access and not cached, so it follows what the provider holds
    /// at that moment.
    /// </summary>
    public HintsConfig HintsConfig => _match3ResourcesProvider.HintsConfig;

    public void Initialize() => throw new NotImplementedException();

    public void Dispose() => throw new NotImplementedException();

    public void RegisterHint(IMatch3Hint hint, BaseLevelGoal goal) => throw new NotImplementedException();

    /// <summary>
    /// Takes the hint without its goal, so a caller needn't remember which goal it registered the
    /// hint for.
    /// </summary>
    public void ClearRegister(IMatch3Hint hint) => throw new NotImplementedException();

    public void ShowMoveHint() => throw new NotImplementedException();

    public void HideMoveHint(bool saveLastMove) => throw new NotImplementedException();

    public void SetMoveHintActive(bool isActive) => throw new NotImplementedException();

    public void StopGoalHintEffect() => throw new NotImplementedException();
}
