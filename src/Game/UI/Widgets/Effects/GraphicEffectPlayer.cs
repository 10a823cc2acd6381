namespace Orvat.DeveVudodad.GraphicEffects.Impl;

/// <summary>Gives the tone effect beside it what a config says.</summary>
public sealed class GraphicEffectPlayer : Component, IGraphicEffectPlayer
{
    private UIToneEffect? _uiEffectComponent;

    public void SetUIEffect(IGraphicEffectConfig? graphicEffectConfig)
    {
        if (graphicEffectConfig is UIEffectConfig config && _uiEffectComponent.Exists())
            _uiEffectComponent.ToneLevel = config.ToneLevel;
    }

    protected override void OnWake() => _uiEffectComponent = GetComponent<UIToneEffect>();
}
