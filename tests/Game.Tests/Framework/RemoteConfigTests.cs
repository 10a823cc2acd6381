using Engine.Injection;
using Engine.Tests;
using Orvat.HollinOfUsko.RemoteConfigs;
using Workbench;

namespace Game.Tests;

public sealed class RemoteConfigTests : HostTest
{
    /// <summary>What an override can change, and what not.</summary>
    [Theory]
    [InlineData("""{"enable_file_logger": false}""", """{"enable_file_logger": false}""")]
    [InlineData("""{"firebase_analytics_enable": false}""", "{}")]
    [InlineData("""{"is_tech_debug_log_enabled": false, "tech_log_level": 0, "tech_log_mask": ""}""", "{}")]
    [InlineData("""{"app_time_config": {"ntp_hosts": ["x"]}}""", """{"app_time_config": {"ntp_hosts": ["x", "b"], "time_error_tolerance_ms": 0}}""")]
    [InlineData("""{"assets_remote_config": {"assets_storage_urls": ["x"]}}""", """{"assets_remote_config": {"assets_storage_urls": ["x"], "retry_count": 3}}""")]
    [InlineData("""{"assets_remote_config": {"retry_count": 5}}""", """{"assets_remote_config": {"assets_storage_urls": ["a"], "retry_count": 5}}""")]
    [InlineData("""{"orvat_analytics_config": {"is_log_events": false}}""", """{"orvat_analytics_config": {"is_log_events": false}}""")]
    [InlineData("""{"save_sync_config": {"timeout_for_delayed_sync": 9}}""", """{"save_sync_config": {"timeout_for_delayed_sync": 9}}""")]
    [InlineData("""{"applovin_ads_config": {"rewarded_unit_id_ios": "x"}}""", """{"applovin_ads_config": {"rewarded_unit_id_ios": "x"}}""")]
    [InlineData("""{"bank_ad_config": {}}""", """{"bank_ad_config": {}}""")]
    [InlineData("""{"zendesk_config": {"field_ids": [3]}}""", """{"zendesk_config": {"field_ids": [3], "timeout": 5}}""")]
    public void AnOverrideChangesOnlyWhatItSets(string change, string changed)
    {
        const string builtIn = """
            {
              "enable_file_logger": true, "firebase_analytics_enable": true, "is_tech_debug_log_enabled": true, "tech_log_level": 2, "tech_log_mask": "t_",
              "app_time_config": {"ntp_hosts": ["a", "b"], "time_error_tolerance_ms": 7},
              "assets_remote_config": {"assets_storage_urls": ["a"], "retry_count": 3},
              "orvat_analytics_config": {"is_log_events": true},
              "save_sync_config": {"is_enabled": true, "timeout": 5, "timeout_for_delayed_sync": 4},
              "applovin_ads_config": {"is_enabled": true, "test_devices": ["a"]},
              "bank_ad_config": {"is_enabled": true},
              "zendesk_config": {"field_ids": [1, 2], "timeout": 5}
            }
            """;
        var config = RemoteConfig.Parser.ParseJson(builtIn);
        config.Merge(RemoteConfig.Parser.ParseJson(change));

        // The other sections stay as they are.
        var expected = RemoteConfig.Parser.ParseJson(builtIn);
        var sections = RemoteConfig.Parser.ParseJson(changed);
        foreach (var field in RemoteConfig.Descriptor.Fields.InFieldNumberOrder().Where(field => changed.Contains($"\"{field.Name}\"", StringComparison.Ordinal)))
            field.Accessor.SetValue(expected, field.Accessor.GetValue(sections));
        Assert.Equal(expected, config);
    }

    [Fact]
    public void ATestOfVariantsKeepsTheDaysThatAnOverrideDoesNotName()
    {
        var config = RemoteConfig.Parser.ParseJson("""{"ab_test_config": {"a": {"test": {"start": "01.02.2026", "stop": "03.02.2026"} } } }""");
        config.Merge(RemoteConfig.Parser.ParseJson("""{"ab_test_config": {"a": {"test": {"stop": "05.02.2026"} }, "b": {} } }"""));
        var period = config.AbTestConfig["a"].Test;
        Assert.Equal(("01.02.2026", "05.02.2026", 2), (period.Start, period.Stop, config.AbTestConfig.Count));
        Assert.True(period.Contains(new DateTime(2026, 2, 5, 12, 0, 0)));
        Assert.False(period.Contains(new DateTime(2026, 2, 6)));
    }

    /// <summary>The start takes the server's answer, keeps it for a start without network, and is not stopped by nonsense.</summary>
    [Fact]
    public void TheStartGoesOnWhateverTheServerAnswers()
    {
        WorkbenchComponents.Use();
        Assert.Equal("", Start(null).SupportedVersion);

        var version = Device.ApplicationVersion;
        var answer = $$"""{"common": {"supported_version": "0.1", "tech_log_level": 5}, "target": {"{{version[..version.LastIndexOf('.')]}}": {"supported_version": "0.2"} }, "new": 1}""";
        var config = Start(answer);
        Assert.Equal(("0.2", 5), (config.SupportedVersion, config.TechLogLevel));

        Assert.Equal("0.2", Start("what?").SupportedVersion);
        Assert.Single(Host.LogLines, line => line.StartsWith("Error: #RemoteConfig#", StringComparison.Ordinal));
        File.Delete(RemoteConfigDownload.UrlOverridePath);
        Assert.Equal("0.2", Start(null).SupportedVersion);
    }

    private RemoteConfig Start(string? answer)
    {
        using var server = new WebServer(answer ?? "");
        if (answer is not null)
            File.WriteAllText(RemoteConfigDownload.UrlOverridePath, server.Url);
        RemoteConfigDownload.Begin();
        SpinWait.SpinUntil(() => RemoteConfigDownload.IsDone, TimeSpan.FromSeconds(10));
        Host.Load("start");
        Host.StepUntil(() => SceneContext.Latest is not null);
        return SceneContext.Latest!.Container.Resolve<RemoteConfig>();
    }
}
