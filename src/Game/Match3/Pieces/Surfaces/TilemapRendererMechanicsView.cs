/*
 * Keeps one tilemap renderer for each key and lets contents add and remove their slots on it.
 * Callers make the key with CreateRendererKey, and the first slot added under it emits the
 * renderer. When the field is removed the table is emptied, so the next field gets renderers of
 * its own.
 */
using System.Globalization;
using Orvat.DeveVudodad.Match3.Impl;
using Orvat.DeveVudodad.Match3.Impl.Core;

namespace Orvat.HollinOfUsko.Match3.Impl;

/// <summary>Owns the surfaces that several contents draw together: one for each key, as long as the field is there.</summary>
public sealed class TilemapRendererMechanicsView(BaseMatch3SceneSubmodule match3SceneSubmodule, Content content, Match3Field match3Field)
    : IInitializable, IDisposable
{
    private readonly Dictionary<string, UskoDynamicTilemapSlotRenderer> _tilemapSlotRenderers = [];

    public void Initialize() => match3SceneSubmodule.OnRemoveField += _tilemapSlotRenderers.Clear;

    public void Dispose() => match3SceneSubmodule.OnRemoveField -= _tilemapSlotRenderers.Clear;

    /// <summary>Contents of different "index" have surfaces of their own.</summary>
    public static string CreateRendererKey(UskoDynamicTilemapSlotRenderer template, SlotContentData? info, Slot? parentSlot)
    {
        // The invariant culture makes the number read the same everywhere. A template named
        // "Grass" with index 2 gives "Grass2", without an index "Grass", and a parent slot adds
        // "_" and the text of the slot.
        var index = info is not null && info.TryGetParameter(LevelItemAttributes.INDEX, out var parameter)
            ? parameter.Int.ToString(CultureInfo.InvariantCulture)
            : "";
        return template.SceneObject.Name + index + (parentSlot is null ? "" : $"_{parentSlot}");
    }

    public void AddSlotRendering(string rendererKey, UskoDynamicTilemapSlotRenderer? template, Int2 slotPosition, BaseSlotContentView view)
    {
        // Without a template, or while the field does not take content, the call does nothing and
        // no renderer is made.
        if (!match3Field.IsSetupContentAvailable || template is null)
            return;
        if (!_tilemapSlotRenderers.TryGetValue(rendererKey, out var renderer))
        {
            renderer = _tilemapSlotRenderers[rendererKey] = content.Emit(template);
            renderer.SceneObject.SetParent(match3Field.SceneFolder?.SceneObject);
            renderer.Transform.Reset();
        }
        // The slot is put on a list first and reaches the tilemap with the next call, so the two
        // belong together.
        renderer.AddToSlotPositionAddList(slotPosition, view);
        renderer.ApplyCoordsAddListToTilemap();
    }

    public void RemoveSlotRendering(string rendererKey, Int2 slotPosition, BaseSlotContentView view)
    {
        // Never creates a renderer. The check for existence covers one that was destroyed while
        // the table still holds its key.
        if (_tilemapSlotRenderers.TryGetValue(rendererKey, out var renderer) && renderer.Exists())
            renderer.RemoveSlotPosition(slotPosition, view);
    }
}
