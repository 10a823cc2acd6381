using Engine.UI;
using Orvat.DeveVudodad.LiveOps;
using Orvat.DeveVudodad.Merge;
using Orvat.Framework.Localization.Impl;

namespace Orvat.HollinOfUsko.Merge;

/// <summary>Dresses its object for the season that the market began with. One that isn't named leaves it as it is.</summary>
public abstract class ByMergeSkin<T> : Component where T : BySkin
{
    [Inject] private ICardsDataProvider _cardsDataProvider = null!;

    [Authored] private List<T> _skins = [];

    protected override void OnStart()
    {
        var season = _cardsDataProvider.GetCurrentSkin().SeasonName;
        if (_skins.Find(skin => skin.SkinType == season) is { } found)
            Apply(found);
        else
            Miss(season);
    }

    protected abstract void Apply(T skin);

    protected virtual void Miss(string season)
    {
    }
}

/// <summary>What belongs to some seasons only is hidden in all that it doesn't know.</summary>
public sealed class ActivateByMergeSkin : ByMergeSkin<ActiveBySkin>
{
    protected override void Apply(ActiveBySkin skin) => SceneObject.SetActive(skin.IsActive);

    protected override void Miss(string season)
    {
        Log.Error($"#ActivateByMergeSkin# Cannot find skin {season} in _activeBySkin!");
        SceneObject.SetActive(false);
    }
}

public sealed class SpriteByMergeSkin : ByMergeSkin<SpriteBySkin>
{
    protected override void Apply(SpriteBySkin skin) => SceneObject.RequireComponent<Image>().Sprite = skin.Sprite;
}

public sealed class MaterialByMergeSkin : ByMergeSkin<MaterialBySkin>
{
    protected override void Apply(MaterialBySkin skin) => SceneObject.RequireComponent<Image>().Material = skin.Material;
}

/// <summary>A text that goes with the season. One without its own has the usual text.</summary>
public sealed class LocalizationTextByMergeSkin : LocalizationText
{
    [Inject] private ICardsDataProvider _cardsDataProvider = null!;

    [Authored] private List<LocaleKeyBySkin> _localeKeysBySkin = [];

    protected override void SetLocaleKeyOnAwake()
    {
        var season = _cardsDataProvider.GetCurrentSkin().SeasonName;
        UpdateLocaleKey(_localeKeysBySkin.Find(key => key.SkinType == season)?.LocaleKey ?? LocaleKey);
    }
}
