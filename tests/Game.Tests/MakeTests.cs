namespace Game.Tests;

/// <summary>How ./play and ./test find out what must be made anew. Both use tools/ready.sh.</summary>
public class MakeTests : IDisposable
{
    readonly string folder = Directory.CreateTempSubdirectory().FullName;

    public void Dispose() => Directory.Delete(folder, recursive: true);

    /// <summary>Here a copy is made of a source, and the source may be saved again before the copy is through.</summary>
    [Fact]
    public void WhatHasChangedOrIsMissingIsMade()
    {
        (string Change, bool Made, string Copy)[] starts =
        [
            ("echo first >sources/a", true, "first"),
            ("", false, "first"),
            ("echo second >sources/a; echo late >saved", true, "second"),
            ("", true, "late"),
            ("", false, "late"),
            ("echo older >b; touch -d 2001-02-03 b; mv b sources/a", true, "older"),
            ("rm copies/a", true, "older"),
            ("", false, "older"),
        ];
        const string SCRIPT = """
            exec 2>&1; root=$PWD; source "$0/tools/ready.sh"; mkdir sources copies
            copy() { cp sources/a copies; [[ ! -f saved ]] || mv saved sources/a; }
            for change; do eval "$change"; if_changed copy 'copies/*' sources copy; cat copies/a; done
            """;
        var wanted = starts.SelectMany(start => start.Made ? ["Making the copy …", start.Copy] : new[] { start.Copy });
        Assert.Equal(wanted, Run("bash", ["-ec", SCRIPT, Project.In(), .. starts.Select(start => start.Change)]));
    }

    /// <summary>
    /// Any other date makes the compiler run and settings be copied, not only a newer one. And a tool that makes pictures or
    /// sounds knows the texts that it was compiled from, whatever lies on the disk by then.
    /// </summary>
    [Fact]
    public void SourcesAndSettingsThatArePutBackWithTheirDatesAreTakenUp()
    {
        string[] parts = ["Directory.Build.props", "Directory.Build.targets", "Assets/Data.targets", "Assets/launcher_menu.json",
            "tools/common/Sources.cs", "tools/common/CompiledTexts.cs"];
        foreach (string file in parts)
        {
            Directory.CreateDirectory(Path.GetDirectoryName(In(file)));
            File.Copy(Project.In(file), In(file));
        }
        Directory.CreateDirectory(In("tools/maker"));
        Directory.CreateDirectory(In("settings"));
        File.WriteAllText(In("tools/maker/maker.csproj"), """
            <Project Sdk="Microsoft.NET.Sdk">
              <PropertyGroup>
                <OutputType>Exe</OutputType>
                <Nullable>enable</Nullable>
                <DebugType>embedded</DebugType>
                <EmbedAllSources>true</EmbedAllSources>
              </PropertyGroup>
              <ItemGroup>
                <Compile Include="../common/*.cs" />
              </ItemGroup>
              <Import Project="../../Assets/Data.targets" />
            </Project>
            """);
        File.WriteAllText(In("tools/maker/Program.cs"), """
            string settings = File.ReadAllText(Path.Combine(AppContext.BaseDirectory, "Tarnwel_Data/defaults/config.json"));
            Console.WriteLine($"{Thing.NAME} {settings} {new Tarnwel.Tools.Sources("tools/maker").Key("Thing")}");
            """);

        Save("new", DateTime.UtcNow);
        Build();
        string made = Start();
        Assert.StartsWith("new new ", made);
        Save("old", new(2001, 2, 3));
        Assert.Equal(made, Start());
        Build();
        string remade = Start();
        Assert.StartsWith("old old ", remade);
        Assert.NotEqual(made.Split(' ')[2], remade.Split(' ')[2]);

        void Save(string text, DateTime date)
        {
            File.WriteAllText(In("tools/maker/Thing.cs"), $"static class Thing {{ public const string NAME = \"{text}\"; }}");
            File.WriteAllText(In("settings/config.json"), text);
            File.SetLastWriteTimeUtc(In("tools/maker/Thing.cs"), date);
            File.SetLastWriteTimeUtc(In("settings/config.json"), date);
        }
        void Build() => Run("dotnet", ["build", "tools/maker", "-c", "Release", "-v", "quiet", "--disable-build-servers"]);
        string Start() => Assert.Single(Run("dotnet", ["Build/maker/maker.dll"]));
    }

    string In(string path) => Path.Combine(folder, path);

    /// <summary>Runs a program in the test's folder until it has ended well, and returns what it has said.</summary>
    List<string> Run(string program, string[] arguments)
    {
        var said = new List<string>();
        using var run = Desktop.Start(program, arguments, folder, output: said.Add);
        Assert.True(run.WaitForEnd(600_000));
        Assert.True(run.ExitCode == 0, string.Join('\n', said));
        return said;
    }
}
