using System.Collections;
using System.Reflection;
using Engine.Graphs;
using Orvat.Framework.Assets;
using Orvat.HollinOfUsko.LineEvents;
using Orvat.OpenApi.HollinOfUsko.Analytics.Model;
using Workbench;

namespace Game.Tests;

public class AllContentTests
{
    [Fact]
    public void EveryFileLoads()
    {
        WorkbenchComponents.Use();
        using var host = new HeadlessHost();
        Assert.Empty(Assets.CheckAll());
    }

    /// <summary>What a reference names is read when it is wanted, which may be seldom.</summary>
    [Fact]
    public void EveryReferenceNamesAnAssetOfItsKind()
    {
        using var host = new HeadlessHost();
        var faults = new HashSet<string>();
        var seen = new HashSet<object>(ReferenceEqualityComparer.Instance);
        foreach (var entry in Assets.Entries.Where(entry => entry.Kind is ContentKind.Data or ContentKind.Template).ToList())
        {
            if (Assets.TryLoad<SceneObject>(entry.Id, out var template))
                template.GetComponentsInChildren<Component>(includeInactive: true).ForEach(Check);
            else if (Assets.TryLoad<DataAsset>(entry.Id, out var data))
                Check(data);
        }
        Assert.Empty(faults);

        void Check(object? value)
        {
            if (value is null or string || value.GetType() is { IsPrimitive: true } or { IsEnum: true } || !seen.Add(value))
                return;
            if (value is IAssetReference { AssetId: { Length: > 0 } id })
            {
                var kind = value.GetType().GetInterfaces().FirstOrDefault(type => type.IsGenericType && type.GetGenericTypeDefinition() == typeof(IAssetReference<>))?.GenericTypeArguments[0];
                if (Record.Exception(() => Assert.NotNull(Assets.Find(id, kind ?? typeof(object)))) is { } fault)
                    faults.Add($"{id}: {fault.Message}");
            }
            else if (value is IEnumerable items)
            {
                foreach (var item in items)
                    Check(item);
            }
            else if (value.GetType() is { Namespace: { } area } && area.StartsWith("Orvat", StringComparison.Ordinal))
            {
                for (var type = value.GetType(); type is not null && type != typeof(Component); type = type.BaseType)
                    foreach (var field in type.GetFields(BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly))
                        Check(field.GetValue(value));
            }
        }
    }

    /// <summary>Each has a word of its own for the collector, which must know it.</summary>
    [Fact]
    public void EveryLadderIsKnownToTheReports()
    {
        const string WhatAllStartFrom = "live-ops/line/window";
        using var host = new HeadlessHost();
        var words = Assets.Entries.Where(entry => entry.Kind == ContentKind.Template && entry.Id != WhatAllStartFrom).ToList()
            .Select(entry => Assets.TryLoad<SceneObject>(entry.Id, out var window) ? window.GetComponent<LineEventAnalyticsComponent>()?.Type : null).OfType<string>().ToList();
        Assert.NotEmpty(words);
        Assert.All(words, word => Assert.Empty(new DlgLineEvent(0, "", "", "", word, false, "", "", "close", false, "", "", "").GetUnknownWords()));
    }

    /// <summary>Saves know by this name what was shown.</summary>
    [Fact]
    public void EveryCutSceneHasANameOfItsOwn()
    {
        using var host = new HeadlessHost();
        var graphs = Assets.Entries.Where(entry => entry.Kind == ContentKind.Data).Select(entry => entry.Id).Where(id => Assets.TryLoad<Graph>(id, out _));
        Assert.All(graphs.GroupBy(id => id.Split('/')[^1]), sameName => Assert.Single(sameName));
    }

    [Fact]
    public void TheGalleryPlaysWithoutAWindow()
    {
        WorkbenchComponents.Use();
        using var host = new HeadlessHost();
        host.Load("gallery");
        host.Step(300);
        Picture.Draw();
        Assert.DoesNotContain(host.LogLines, line => line.StartsWith("Error") || line.StartsWith("Warning"));
    }
}
