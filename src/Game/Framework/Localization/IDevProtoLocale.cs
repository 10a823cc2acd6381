namespace Orvat.HollinOfUsko.Localization;

/// <summary>An asset that holds a development locale.</summary>
public interface IDevProtoLocale : IDevLocale;
