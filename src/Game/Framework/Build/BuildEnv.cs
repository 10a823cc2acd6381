/*
 * Names the environment variables of a build and reads them as flags, enumeration values or mere
 * presence. Nothing is cached, so each call asks the environment again. Unset or unreadable values
 * become false or the enumeration's zero value, so a caller that must tell "unset" from "zero"
 * asks HasVariable first.
 */
namespace Orvat.Framework.Build;

/// <summary>The environment variables that steer a build.</summary>
public static class BuildEnv
{
    public const string TARGET_PLATFORM = "TARGET_PLATFORM";
    public const string CREATE_BUILD = "CREATE_BUILD";
    public const string BUILD_NAME = "BUILD_NAME";
    public const string BUILD_PATH = "BUILD_PATH";
    public const string BUILD_DESCRIPTION = "BUILD_DESCRIPTION";
    public const string BUILD_OPTIONS = "BUILD_OPTIONS";
    public const string CREATE_ASSET_BUNDLE = "CREATE_ASSET_BUNDLE";
    public const string ONLY_LEVEL_EDITOR = "ONLY_LEVEL_EDITOR";
    public const string IS_REMOTE_ASSET_BUNDLE = "IS_REMOTE_ASSET_BUNDLE";
    public const string BUILD_ASSET_BUNDLE_OPTIONS = "BUILD_ASSET_BUNDLE_OPTIONS";
    /// <summary>
    /// The variable is called CODE_EDITOR_PATH, unlike its constant.
    /// </summary>
    public const string EXTERNAL_CODE_EDITOR_PATH_VAR = "CODE_EDITOR_PATH";
    public const string REPOSITORY_BRANCH = "REPOSITORY_BRANCH";
    public const string CREATE_APP_BUNDLE = "CREATE_APP_BUNDLE";
    public const string REMOTE_CONFIG_ENV = "REMOTE_CONFIG_ENV";
    public const string DEVELOPMENT_STAGE_BUNDLES = "DEVELOPMENT_STAGE_BUNDLES";
    public const string DETAILED_BUILD_REPORT = "DETAILED_BUILD_REPORT";
    public const string ENABLE_DEEP_PROFILING_SUPPORT = "enableDeepProfilingSupport";

    /// <summary>Only the word "true" counts, in whatever case.</summary>
    public static bool GetBool(string variableName) =>
        string.Equals(Environment.GetEnvironmentVariable(variableName), "true", StringComparison.OrdinalIgnoreCase);

    /// <summary>
    /// A variable set to an empty text counts as absent.
    /// </summary>
    public static bool HasVariable(string variableName) => !string.IsNullOrEmpty(Environment.GetEnvironmentVariable(variableName));

    /// <summary>A name of the enumeration or a number; its first value when there is neither.</summary>
    public static T GetEnum<T>(string variableName) where T : struct, Enum
    {
        if (!HasVariable(variableName))
            return default;
        var value = Environment.GetEnvironmentVariable(variableName);
        // Names must match in case. A number passes even if no member has it: "7" gives (T)7.
        if (Enum.TryParse<T>(value, out var parsed))
            return parsed;
        // A misspelt value is only logged, and the caller goes on with the zero value.
        Log.Error($"Parse error! {variableName} : {value} to {typeof(T).Name}");
        return default;
    }
}
