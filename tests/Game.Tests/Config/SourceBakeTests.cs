/*
 * Checks that GameConfig.BakeToSource writes the live values into the initializers of the C#
 * config sources. It works on copies of the project's real sources in a ConfigFolder, and its one
 * long test is a chain: a bake with nothing changed, one with changed values, a repeated one, one
 * with parts of the source gone, and one without the main file. Each step starts from the files
 * the previous one left, so their order matters. The expected lines also depend on the built-in
 * values in those sources.
 */
using Tarnwel;

namespace Game.Tests.Config;

public class SourceBakeTests
{
    [Fact]
    public void LiveValuesBecomeTheSourcesInitializers()
    {
        string scripts = Path.Combine(GameConfig.FindProject(AppContext.BaseDirectory), "Assets", "Scripts");
        using var folder = new ConfigFolder();
        string sections = folder.In("Assets", "Scripts", "config", "sections");
        Directory.CreateDirectory(sections);
        // Copy doesn't overwrite, so it throws if a file is already at SourcePath.
        File.Copy(Path.Combine(scripts, "GameConfig.cs"), GameConfig.SourcePath);
        foreach (string file in Directory.GetFiles(Path.Combine(scripts, "config", "sections")))
            File.Copy(file, Path.Combine(sections, Path.GetFileName(file)));
        // Reads the file anew at each call, so a check sees the latest bake.
        string Source(string record) => File.ReadAllText(Path.Combine(sections, record + ".cs"));

        GameConfig.Load();
        Assert.True(GameConfig.BakeToSource(out _));
        // Nothing was changed, so each file is as it was, and has no copy beside it.
        string[] copies = Directory.GetFiles(folder.In("Assets"), "*.bak", SearchOption.AllDirectories);
        Assert.True(copies.Length == 0, "The baker writes these otherwise:\n" + string.Join('\n', copies.Select(Difference)));

        var values = GameConfig.I;
        values.music.volume = 0.35f;
        // 0xFF00 is kept as the float 65280, yet has to be written as six hex digits, 0x00FF00.
        values.aurora.green = 0xFF00;
        values.progress.caves = [1, 2.5f, 3, 4, 5];
        values.yardBiomes.winter.nightHero = [4, 12.5f];
        // An object equal to its class's own defaults must be written with no initializer list.
        values.yardBiomes.desert = new GameConfig.YardCfg();
        values.walkers.legs.cruisePct = 90;
        (values.bosses.riftRobotDamage, values.bosses.riftRobotLinked) = (20, 0);
        values.weatherBiomes.desert.rainChance = 0.25f;
        // Taken before the bake: it is compared with the .bak copy later, and serves again as the
        // text from which a field is removed.
        string before = Source("MusicCfg");

        Assert.True(GameConfig.BakeToSource(out string report));
        Assert.Matches(@"^Записано в код чисел: \d{4}\. Пока", report);
        Assert.Contains("public float volume = 0.35f;", Source("MusicCfg"));
        Assert.Contains("public float green = 0x00FF00;", Source("AuroraCfg"));
        // With the switch still on, the next build would give robots the titan's damage again.
        Assert.Contains("public float riftRobotLinked = 0f;", Source("BossCfg"));
        // The legs' values have become WalkerCfg's own, so the other walkers' initializers name what differs from them.
        Assert.Contains("public WalkerCfg tracks = new WalkerCfg { cruisePct = 100f };", Source("WalkerSets"));
        Assert.Contains("public float[] caves = { 1f, 2.5f, 3f, 4f, 5f };", Source("ProgressCfg"));
        Assert.Contains("public YardCfg desert = new YardCfg();", Source("YardBiomes"));
        Assert.Contains("public YardCfg winter = new YardCfg { nightUnits = new float[0], nightHero = new[] { 4f, 12.5f } };", Source("YardBiomes"));
        // The closing quotes' indentation is cut from each line, which leaves the eight spaces
        // that the baker has to write.
        Assert.Contains("""
                    public WeatherCfg desert = new WeatherCfg
                    {
                        cloudPower = 0.35f, rainChance = 0.25f,
            """, Source("WeatherBiomes"));
        Assert.DoesNotContain(File.ReadLines(Path.Combine(sections, "WeatherBiomes.cs")), line => line.Length > 130);
        Assert.Equal(before, File.ReadAllText(Path.Combine(sections, "MusicCfg.cs.bak")));

        // Baking again with the same values must not alter a single character.
        string[] baked = [.. Directory.GetFiles(sections, "*.cs").Select(File.ReadAllText)];
        Assert.True(GameConfig.BakeToSource(out _));
        Assert.Equal(baked, Directory.GetFiles(sections, "*.cs").Select(File.ReadAllText));

        // The source then lacks a field and a whole class.
        File.WriteAllText(Path.Combine(sections, "MusicCfg.cs"), before.Replace("float volume", "float loudness"));
        File.Delete(Path.Combine(sections, "SfxCfg.cs"));
        Assert.True(GameConfig.BakeToSource(out report));
        // One for volume and one for SfxCfg: a missing class counts once, and the bake still
        // succeeds.
        Assert.Contains(", не нашлось: 2.", report);

        File.Delete(GameConfig.SourcePath);
        Assert.False(GameConfig.BakeToSource(out report));
        Assert.Equal("Исходник не найден: " + GameConfig.SourcePath, report);
    }

    /// <summary>Names a file that the baker has changed, and the first line that differs from its copy.</summary>
    static string Difference(string copy)
    {
        // Drops only the last extension: MusicCfg.cs.bak gives MusicCfg.cs.
        string file = Path.ChangeExtension(copy, null);
        // Zip stops at the shorter file. If the files differ only by lines added at the end, both
        // strings are null, hence the null checks below.
        var (was, now) = File.ReadLines(copy).Zip(File.ReadLines(file)).FirstOrDefault(lines => lines.First != lines.Second);
        return $"{Path.GetFileName(file)}: “{was?.Trim()}” as “{now?.Trim()}”";
    }
}
