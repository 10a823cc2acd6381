/*
 * Wraps the shared Duration anew at each read, as independent of any root.
 */
namespace Orvat.Framework.OrvatTween.Impl;

public sealed class DurationDataReference : DurationReference, IValueReference<IDurationData>
{
    IDurationData IValueReference<IDurationData>.Value => new DurationWrapper(Duration);
}
