namespace Orvat.HollinOfUsko.Localization;

/// <summary>The texts of one language.</summary>
public sealed class ProtoLocale : ProtoLocaleStreamingData, IProtoLocale;
