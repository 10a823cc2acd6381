using System.Globalization;
using Engine.UI;
using Orvat.Framework.Localization;

namespace Orvat.Framework.SystemMessages.Impl;

/// <summary>Tells in a window what went wrong with a request.</summary>
public sealed class WebRequestProblemComponent : FrameworkBehaviour<ISystemMessages>, IDataConsumer
{
    [Inject] private ILocalization _localization = null!;

    [Authored, LocalizationKey] private string _header = "";

    /// <summary>A text with places for the address, the code of the answer and the error.</summary>
    [Authored, LocalizationKey] private string _messageFormat = "";
    [Authored] private Text _messageText = null!;
    [Authored] private Text _headerText = null!;

    public void SetData(IDataProvider? dataProvider)
    {
        if (dataProvider?.GetData<WebTransfer>() is { } request)
            _messageText.Value = string.Format(
                CultureInfo.CurrentCulture, _localization.GetText(_messageFormat), request.Url, request.ResponseCode, request.Error);
    }

    protected override void OnWake()
    {
        base.OnWake();
        _headerText.Value = _localization.GetText(_header);
    }
}
