using Orvat.Framework.Logger.Impl;

namespace Orvat.Framework.Logger;

public static class LoggerBindings
{
    /// <summary>Belongs into the context above all others, so that it misses nothing.</summary>
    public static void BindLoggerModule(this Container container) => container.BindAll<LoggerModule>().NonLazy();

    /// <summary>Has all log lines written to files, on a thread of their own or by whoever logs.</summary>
    public static void BindFileLogger(this Container container, FileLoggerOptions options, bool isThreaded)
    {
        container.BindAll<FileLoggerOptions>().ToInstance(options);
        if (isThreaded)
            container.BindAll<FileLoggerThread>().NonLazy();
        else
            container.BindAll<FileLogger>().NonLazy();
    }
}
