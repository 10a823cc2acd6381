/*
 * Wraps the shared Delay anew at each read, so a later read sees a changed value.
 */
namespace Orvat.Framework.OrvatTween.Impl;

public sealed class DelayDataReference : DelayReference, IValueReference<IDelayData>
{
    IDelayData IValueReference<IDelayData>.Value => new DelayWrapper(Delay);
}
