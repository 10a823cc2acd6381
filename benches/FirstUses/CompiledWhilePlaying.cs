using System.Collections.Concurrent;
using System.Diagnostics.Tracing;
using System.Reflection;

namespace Bench;

/// <summary>Listens to the runtime, which tells of each method that it compiles.</summary>
internal sealed class CompiledWhilePlaying : EventListener
{
    private const EventKeywords Compiling = (EventKeywords)0x10;
    private const EventKeywords Details = (EventKeywords)0x40_0000_0000;

    /// <summary>A flag of methods that the program made up while it ran.</summary>
    private const uint MadeUp = 1;

    /// <summary>Those of methods that had no code yet. Others were only compiled better.</summary>
    private static readonly uint[] FirstTiers = [1, 2, 3];

    /// <summary>They stay at home when the game is published.</summary>
    private static readonly Assembly[] Tools = [typeof(CompiledWhilePlaying).Assembly, typeof(Workbench.Journey).Assembly];

    private readonly ConcurrentDictionary<ulong, ulong> _ownersOfMethods = new();
    private readonly ConcurrentDictionary<ulong, bool> _compiled = new();

    /// <summary>All others are compiled ahead anyway.</summary>
    public IReadOnlyList<MethodBase> FindGenericOnes() =>
    [
        .. _compiled.Keys.Select(Resolve).Where(static method => method.IsGenericMethod || method.DeclaringType!.IsGenericType)
            .Where(static method => IsPublished(method.DeclaringType!) && (!method.IsGenericMethod || method.GetGenericArguments().All(IsPublished))),
    ];

    protected override void OnEventSourceCreated(EventSource eventSource)
    {
        if (eventSource.Name == "Microsoft-Windows-DotNETRuntime")
            EnableEvents(eventSource, EventLevel.Verbose, Compiling | Details);
    }

    protected override void OnEventWritten(EventWrittenEventArgs eventData)
    {
        if (eventData.EventName!.StartsWith("MethodDetails", StringComparison.Ordinal))
            _ownersOfMethods[Get<ulong>("MethodID")] = Get<ulong>("TypeID");
        else if (eventData.EventName.StartsWith("MethodLoadVerbose", StringComparison.Ordinal))
        {
            var flags = Get<uint>("MethodFlags");
            var tier = (flags >> 7) & 7;
            if ((flags & MadeUp) == 0 && FirstTiers.Contains(tier))
                _compiled[Get<ulong>("MethodID")] = true;
        }

        T Get<T>(string name) => (T)eventData.Payload![eventData.PayloadNames!.IndexOf(name)]!;
    }

    private static bool IsPublished(Type type) =>
        !Tools.Contains(type.Assembly) && (!type.HasElementType || IsPublished(type.GetElementType()!)) && type.GetGenericArguments().All(IsPublished);

    private MethodBase Resolve(ulong method) =>
        MethodBase.GetMethodFromHandle(RuntimeMethodHandle.FromIntPtr((nint)method), RuntimeTypeHandle.FromIntPtr((nint)_ownersOfMethods[method]))!;
}
