using Engine.UI;
using Orvat.DeveVudodad.Cascades;
using Orvat.Framework;
using Orvat.Framework.Localization;

namespace Orvat.HollinOfUsko.Cascade;

/// <summary>Says what the event asks for.</summary>
public sealed class CascadeInfoWindow : FrameworkBehaviour<ICascade>
{
    [Inject] private ICascade _cascade = null!;
    [Inject] private ILocalization _localization = null!;

    [Authored] private Text _title = null!;
    [Authored] private Image _picture = null!;
    [Authored] private Text _description = null!;

    protected override void OnWake()
    {
        base.OnWake();
        if (Container is null)
            return;
        _title.Value = _localization.GetText(_cascade.NameLocalKey);
        _description.Value = _localization.GetText(_cascade.DescriptionLocalKey);
        _picture.Sprite = _cascade.CollectedIconSprite;
    }
}
