using System.Runtime.CompilerServices;
using R3;

namespace Engine.Reactive;

public static class ReactiveExtensions
{
    /// <summary>Ends a subscription when the component or scene object is destroyed, at once if it is gone already.</summary>
    public static T AddTo<T>(this T subscription, EngineObject owner) where T : IDisposable
    {
        owner.Destroyed += subscription.Dispose;
        return subscription;
    }

    /// <summary>
    /// Reads a plain value once a frame: gives the present one on subscription, then each other one.
    /// The stream ends when its source is destroyed.
    /// </summary>
    public static Observable<TValue> Watch<TSource, TValue>(this TSource source, Func<TSource, TValue> read) where TSource : class =>
        Observable.EveryValueChanged(source, read, LoopFrameProvider.Update, (source as EngineObject)?.DestroyToken ?? default);

    /// <summary>Streams that name no provider step in the update phase and follow the scaled clock.</summary>
    [ModuleInitializer]
    internal static void Register() => RunOnce.BeforeFirstScene(() =>
    {
        LoopFrameProvider.FixedStep.Begin();
        LoopFrameProvider.Update.Begin();
        LoopFrameProvider.LateUpdate.Begin();
        LoopFrameProvider.FrameEnd.Begin();
        ObservableSystem.DefaultFrameProvider = LoopFrameProvider.Update;
        ObservableSystem.DefaultTimeProvider = ClockTimeProvider.Scaled;
        ObservableSystem.RegisterUnhandledExceptionHandler(Log.Exception);
    });
}
