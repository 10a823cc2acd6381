namespace Orvat.DeveVudodad.Match3.Impl.Core.Items;

/// <summary>What a figure is asked to show.</summary>
public enum AnimationType
{
    OnCreateAnimation = 0,
    OnIdleAnimation = 1,
    OnClickAnimation = 2,
    OnHitAnimation = 3,
    OnDestroyAnimation = 4,
    OnGlittingAnimation = 5,
    OnHintIdleAnimation = 6,
    OnHitAffectAnimation = 7,
    OnViewIncreaseLayerAnimation = 8,
    OnIdleActivityAnimation = 9,
    OnTurnOffAnimation = 10,
    OnTurnOnAnimation = 11,
    Unknown = 12,
}
