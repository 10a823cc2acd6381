/*
 * Reports the use of a destroyed object, named by its ToString.
 */
namespace Engine;

public sealed class DestroyedException(EngineObject target)
    : InvalidOperationException($"{target} is used although it was destroyed");
