using ContentBuilder;

namespace Engine.Tests;

public sealed class LicencesTests : IDisposable
{
    private readonly DirectoryInfo _folder = Directory.CreateTempSubdirectory("licences-");

    public void Dispose() => _folder.Delete(recursive: true);

    [Fact]
    public void APackageThatOnlyNamesItsTermsGetsTheirWordsFromAnother()
    {
        var files = new[] { AddPackage("Kite", "MIT"), AddPackage("Lamp", "MIT", "Copyright Lou\n\nPermission is hereby granted, free of charge, to fly. NO DEALINGS IN THE\nSOFTWARE.\nBye") };

        Assert.True(Write(files, out var text));
        Assert.Contains("Kite: Makers of Kite\n\nPermission is hereby granted, free of charge, to fly. NO DEALINGS IN THE\nSOFTWARE.\n\n=", text);
        Assert.Contains("Lamp: Makers of Lamp\n\nCopyright Lou\n", text);
    }

    [Theory]
    [InlineData("MIT")]
    [InlineData("Own-1.0")]
    public void NothingIsPublishedWithoutItsTerms(string terms) => Assert.False(Write([AddPackage("Kite", terms)], out _));

    private bool Write(IEnumerable<string> files, out string text)
    {
        var output = Path.Combine(_folder.FullName, "Licences.txt");
        var isDone = Licences.Write(files, output);
        text = File.ReadAllText(output).ReplaceLineEndings("\n");
        return isDone;
    }

    /// <returns>A file that the package brings.</returns>
    private string AddPackage(string name, string terms, string? licence = null)
    {
        var package = _folder.CreateSubdirectory(name);
        File.WriteAllText(Path.Combine(package.FullName, $"{name}.nuspec"), $"""
            <package xmlns="any"><metadata><id>{name}</id><authors>Makers of {name}</authors><license type="expression">{terms}</license></metadata></package>
            """);
        if (licence != null)
            File.WriteAllText(Path.Combine(package.FullName, "LICENSE.txt"), licence);
        return Path.Combine(package.CreateSubdirectory("lib").FullName, $"{name}.dll");
    }
}
