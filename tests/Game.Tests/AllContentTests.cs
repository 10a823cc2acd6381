using System.Collections;
using System.Reflection;
using Engine.Animation;
using Engine.Graphs;
using Orvat.DeveVudodad.Match3.Impl.Core;
using Orvat.Framework.Assets;
using Orvat.HollinOfUsko.LineEvents;
using Orvat.OpenApi.HollinOfUsko.Analytics.Model;
using Workbench;

namespace Game.Tests;

public class AllContentTests
{
    private const BindingFlags Members = BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic;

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
        Assert.All(FindReferences(), reference =>
        {
            var kind = reference.GetType().GetInterfaces().FirstOrDefault(type => type.IsGenericType && type.GetGenericTypeDefinition() == typeof(IAssetReference<>));
            Assert.NotNull(Assets.Find(reference.AssetId, kind?.GenericTypeArguments[0] ?? typeof(object)));
        });
    }

    [Fact]
    public void EveryFigureHasTheAnimationsThatAreAskedOfIt()
    {
        WorkbenchComponents.Use();
        using var host = new HeadlessHost();
        var missing = from owner in FindValues()
                      from member in owner.GetType().GetMembers(Members)
                      where member.GetCustomAttribute<SkeletonAnimationNameAttribute>() is not null
                      let name = (string?)Read(owner, member)
                      where name is { Length: > 0 }
                      let holder = owner.GetType().GetMember(member.GetCustomAttribute<SkeletonAnimationNameAttribute>()!.SkeletonPropertyName, Members).Single()
                      where (Read(owner, holder) as ISkeletonHolder)?.Skeleton.Data.Find(name) is null
                      select $"{owner}: {member.Name} is '{name}'";
        Assert.Empty(missing);

        static object? Read(object owner, MemberInfo member) => member is FieldInfo field ? field.GetValue(owner) : ((PropertyInfo)member).GetValue(owner);
    }

    /// <summary>One that nobody reads is misspelt.</summary>
    [Fact]
    public void EveryKeyOfEveryDocumentIsRead()
    {
        using var host = new HeadlessHost();
        var documents = FindReferences().Where(reference => reference.GetType() is { IsGenericType: true } type && type.GetGenericTypeDefinition() == typeof(DocumentReference<>)).ToList();
        foreach (dynamic document in documents)
            document.Read();
        // The server reads its own, and all others are levels.
        var levels = Assets.Entries.Where(entry => entry.Source.StartsWith("content/") && entry.File.EndsWith(".json") && !entry.Id.StartsWith("server/"))
            .Select(entry => entry.Id).Except(documents.Select(document => document.AssetId)).ToList();
        Assert.All(levels, level => RecordJson.ReadContent<LevelDesign>(Assets.Load<TextAsset>(level)!.Text, level));
        Assert.All(host.LogLines, line => Assert.False(line.StartsWith("Error"), line));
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

    private static List<IAssetReference> FindReferences() => [.. FindValues().OfType<IAssetReference>().Where(reference => reference.AssetId.Length > 0)];

    /// <summary>All that data assets and templates have in their fields.</summary>
    private static List<object> FindValues()
    {
        var found = new List<object>();
        var seen = new HashSet<object>(ReferenceEqualityComparer.Instance);
        foreach (var entry in Assets.Entries.Where(entry => entry.Kind is ContentKind.Data or ContentKind.Template).ToList())
        {
            if (Assets.TryLoad<SceneObject>(entry.Id, out var template))
                template.GetComponentsInChildren<Component>(includeInactive: true).ForEach(Look);
            else if (Assets.TryLoad<DataAsset>(entry.Id, out var data))
                Look(data);
        }
        return found;

        void Look(object? value)
        {
            if (value is null or string || value.GetType() is { IsPrimitive: true } or { IsEnum: true } || !seen.Add(value))
                return;
            found.Add(value);
            if (value is IAssetReference { AssetId.Length: > 0 })
                return;
            if (value is IEnumerable items)
            {
                foreach (var item in value is IDictionary map ? map.Values : items)
                    Look(item);
            }
            else if (value.GetType() is { Namespace: { } area } && area.StartsWith("Orvat", StringComparison.Ordinal))
            {
                for (var type = value.GetType(); type is not null && type != typeof(Component); type = type.BaseType)
                    foreach (var field in type.GetFields(Members | BindingFlags.DeclaredOnly))
                        Look(field.GetValue(value));
            }
        }
    }
}
