
namespace Orvat.DeveVudodad.GraphicEffects.Impl;

/// <summary>Marks what an <see cref="IGraphicEffectPlayer"/> can apply.</summary>
public interface IGraphicEffectConfig;

public interface IGraphicEffectPlayer
{
    void SetUIEffect(IGraphicEffectConfig? graphicEffectConfig);
}

/// <summary>How grey a picture becomes, from 0 to 1.</summary>
public sealed class UIEffectConfig : DataAsset, IGraphicEffectConfig
{
    [Authored] private float _toneLevel = 1;

    public float ToneLevel => _toneLevel;
}
