/*
 * Counts nested camera focuses on quest givers, so that focus lasts until each Begin has its End;
 * a surplus End stops at zero.
 */
namespace Orvat.DeveVudodad.City.Impl;

public sealed class CityQuestGiverCameraFocusGate : ICityQuestGiverCameraFocusGate
{
    private int _depth;

    public bool IsQuestGiverCameraFocusActive => _depth > 0;

    public void BeginQuestGiverCameraFocus() => _depth++;

    public void EndQuestGiverCameraFocus() => _depth = Math.Max(0, _depth - 1);

    public void Reset() => _depth = 0;
}
