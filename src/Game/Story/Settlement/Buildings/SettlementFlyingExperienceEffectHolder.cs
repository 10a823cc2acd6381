using System.Globalization;
using Engine.UI;
using Orvat.Framework.OrvatTween;
using Orvat.Framework.OrvatTween.ValueObjects;

namespace Orvat.HollinOfUsko.Settlement.Impl;

/// <summary>Lets experience fly from a building to the HUD. It lies on the HUD's canvas, which stands far from the buildings.</summary>
public sealed class SettlementFlyingExperienceEffectHolder : Component
{
    [Authored] private SceneObject tweenableObjectTemplate = null!;
    [Authored] private ITweenSequenceData rewardTweenClipData = null!;

    /// <summary>Ends when it has arrived.</summary>
    public async Task SendExpToHud(Transform sourceTransform, Transform? targetTransform)
    {
        var flying = tweenableObjectTemplate.Create(SceneObject);
        try
        {
            var start = FindOnCanvas(sourceTransform.Position);
            flying.Transform.Position = start;
            if (targetTransform is null)
                Log.Error(string.Create(CultureInfo.InvariantCulture, $"Target position is null, default used {Vector3.Zero}"));
            if (rewardTweenClipData.GetValueObject<TweenStrikeValueFromObject>() is { } ends)
            {
                ends.SetStart(start);
                ends.SetEnd(targetTransform?.Position ?? Vector3.Zero);
            }
            await rewardTweenClipData.PlayAsync(flying.Transform, DestroyToken);
        }
        finally
        {
            flying.OrNone()?.Destroy();
        }
    }

    private Vector3 FindOnCanvas(Vector3 place) =>
        SceneObject.GetComponentInParents<Canvas>() is { } canvas && Camera.Main is { } camera ? canvas.ScreenToWorld(camera.WorldToScreen(place)) : place;
}
