/*
 * Checks SkyGradients: how it blends the sky's colours between the states of a sol, and how edited
 * palettes are saved, merged with another copy's, read from an older form and baked into source
 * code. The tests with files work in a ConfigFolder, edit a state in memory, call Save, and then
 * Revert, which reads the file again and so shows what has survived. States is static, so these
 * tests call Revert before they rely on it.
 */
using Game.Tests.Config;
using Tarnwel;

namespace Game.Tests.Sky;

public class PaletteTests
{
    /// <param name="phase">Time of the sol: the day goes from 0 to 1, the night from 1 to 2.</param>
    /// <param name="pal">Mood of the air: SkyGradients.BLUE, ACID or RED.</param>
    static Color[] At(float phase, int pal)
    {
        // Eval fills an array of its caller. A new one for each call lets two moments be held side
        // by side.
        var colors = new Color[SkyGradients.COLS];
        SkyGradients.Eval(phase, pal, colors);
        return colors;
    }

    /// <summary>The whole sol is tested, also where the night's end meets the dawn. The sky's bands may swing a little.</summary>
    [Fact]
    public void TheSkyPassesThroughItsStatesAndTheLightNeverOvershoots()
    {
        var states = SkyGradients.States;
        for (int pal = 0; pal < SkyGradients.PALS; pal++)
            for (int i = 0; i < states.Length; i++)
            {
                var (from, to) = (states[i], states[(i + 1) % states.Length]);
                Color[] start = from.Pal[pal], end = to.Pal[pal];
                // At its own time a state must show its own colours, without a trace of its
                // neighbours.
                for (int j = 0; j < SkyGradients.COLS; j++) Assert.True(Maths.Near(start[j], At(from.At, pal)[j]));

                // The sol is 2 long. If the next state has the smaller time, the span runs over
                // the end of the night: from 1.9 to 0.1 it is 0.1 + 2 - 1.9 = 0.2.
                float length = to.At > from.At ? to.At - from.At : to.At + 2 - from.At;
                for (float t = 0.1f; t < 1; t += 0.1f)
                {
                    // The same time in two sols that follow each other. The first phase can lie
                    // above 2 and the second below 0, so Eval has to wrap both.
                    Color[] now = At(from.At + t * length, pal), dayBefore = At(from.At + t * length - 2, pal);
                    Assert.Equal(dayBefore[0].B, now[0].B, 0.0001);
                    for (int j = SkyGradients.LIGHT; j < SkyGradients.COLS; j++)
                    {
                        Between(start[j].R, end[j].R, now[j].R);
                        Between(start[j].B, end[j].B, now[j].B);
                    }
                }
            }

        static void Between(float a, float b, float v) => Assert.InRange(v, Math.Min(a, b) - 0.0001f, Math.Max(a, b) + 0.0001f);
    }

    [Fact]
    public void OnlyWhatWasEditedIsSavedAndItComesBack()
    {
        using var folder = new ConfigFolder();
        SkyGradients.Revert();
        Assert.False(SkyGradients.Dirty);
        const int NOON = 2;
        var noon = SkyGradients.States[NOON];
        noon.Pal[SkyGradients.BLUE][1] = Color.Black;
        // The 5 lies beyond the next state, so Move stops 0.01 before that one. This keeps the
        // states in order, which the spans between them depend on.
        SkyGradients.Move(NOON, at: 5);
        Assert.Equal(SkyGradients.States[NOON + 1].At - 0.01f, noon.At, 0.0001);
        Assert.True(SkyGradients.Dirty);

        Assert.True(SkyGradients.Save());
        var saved = GameConfig.LoadFile().skyPalettes.biomes;
        // A state that equals its default isn't written, so noon stands alone in the file.
        Assert.Equal(["noon"], saved.SelectMany(biome => biome.states).Select(state => state.id));
        float at = noon.At;
        // Clears the edit in memory, so that what Revert brings back can only come from the file.
        noon.Reset();
        SkyGradients.Revert();
        Assert.Equal((at, Color.Black), (noon.At, noon.Pal[SkyGradients.BLUE][1]));
        Assert.False(SkyGradients.Dirty);

        // Without a file Revert falls back to the defaults, and noon no longer counts as changed.
        File.Delete(GameConfig.FilePath);
        SkyGradients.Revert();
        Assert.False(noon.Changed);
    }

    /// <summary>
    /// The other copy gives the same noon another light and the winter another horizon, and takes this copy's night back.
    /// </summary>
    [Fact]
    public void TwoCopiesOfTheGameKeepEachOthersPalettes()
    {
        const int NOON = 2, NIGHT = 6, WINTER = 2, RED = SkyGradients.RED, LIGHT = 3;
        using var folder = new ConfigFolder();
        GameConfig.Load();
        SkyGradients.Revert();
        SkyGradients.State noon = SkyGradients.States[NOON], night = SkyGradients.States[NIGHT];
        noon.Pal[RED][0] = night.Pal[RED][0] = Color.Black;
        Assert.True(SkyGradients.Save());

        // Plays the other copy, which changes the file while this one still holds its black night
        // in memory.
        var file = GameConfig.LoadFile();
        var biomes = file.skyPalettes.biomes;
        biomes[0].states = [biomes[0].states.Single(state => state.id == "noon")];
        (biomes[0].states[0].red[LIGHT], biomes[WINTER].horizon) = ("000000FF", 0.7f);
        GameConfig.SaveFile(file);

        noon.Pal[RED][1] = Color.Black;
        // Save has to merge: only the colour changed here since the last save goes into the file.
        // Noon then has one black from the first save, one from this save and one from the other
        // copy, and the night, untouched here since, stays taken back.
        Assert.True(SkyGradients.Save());
        SkyGradients.Revert();
        Assert.Equal([Color.Black, Color.Black, Color.Black], [noon.Pal[RED][0], noon.Pal[RED][1], noon.Pal[RED][LIGHT]]);
        Assert.False(night.Changed);
        Assert.Equal(0.7f, GameConfig.LoadFile().skyPalettes.biomes[WINTER].horizon);

        // What is taken back here goes, and a damaged file costs nothing else.
        night.Pal[RED][0] = Color.Black;
        Assert.True(SkyGradients.Save());
        // This can't be read as JSON, so there is nothing to merge with. The night's edit and the
        // winter's 0.7 have to come from what this copy remembers, while the noon that it resets
        // must be gone.
        folder.Text = "<<<<<<< HEAD";
        noon.Reset();
        Assert.True(SkyGradients.Save());
        SkyGradients.Revert();
        Assert.Equal((false, true, false), (noon.Changed, night.Changed, SkyGradients.Dirty));
        Assert.Equal(0.7f, GameConfig.LoadFile().skyPalettes.biomes[WINTER].horizon);
    }

    /// <summary>An older file has one set for all biomes. This one lacks colours, has noon far too late, and an unknown state.</summary>
    [Fact]
    public void TheOlderFormIsReadAndPutInOrder()
    {
        using var folder = new ConfigFolder();
        folder.Text = """
            {"values": {}, "skyPalettes": {"horizon": 0.5, "mineSet": [
                {"id": "noon", "at": 3, "red": ["#102030", "nonsense"]}, {"id": "tea", "at": 1}
            ]}}
            """;
        SkyGradients.Revert();
        var (noon, horizon) = (SkyGradients.States[2], SkyGradients.Horizon);
        // The 3 lies past the end of the sol and is brought down to 1.99. The later states have to
        // make room, as the loop below wants each time to be greater than the one before.
        Assert.Equal((0.5f, 1.99f), (horizon, noon.At));
        const int RED = SkyGradients.RED;
        // The first colour is taken from the file, and the unreadable second falls back to its
        // default. Comparing the first as bytes avoids a comparison of fractions.
        Assert.Equal((new Color32(0x10, 0x20, 0x30), noon.Def[RED][1]), ((Color32)noon.Pal[RED][0], noon.Pal[RED][1]));
        for (int i = 1; i < SkyGradients.COUNT; i++) Assert.True(SkyGradients.States[i].At > SkyGradients.States[i - 1].At);
        Assert.Empty(folder.Complaints);
    }

    [Fact]
    public void BakingRewritesOnlyTheJsonInTheSource()
    {
        string real = File.ReadAllText(Project.In("Assets/Scripts/config/GameConfig.Sky.cs"));
        using var folder = new ConfigFolder();
        SkyGradients.Revert();
        // The folder holds no source yet, so baking has to report this and must not create one.
        Assert.False(SkyGradients.BakeToSource(out string trouble));
        Assert.Equal("нет исходника GameConfig", trouble);

        Directory.CreateDirectory(Path.GetDirectoryName(GameConfig.SkySourcePath));
        File.WriteAllText(GameConfig.SkySourcePath, real);
        Assert.True(SkyGradients.BakeToSource(out trouble), trouble);
        string baked = File.ReadAllText(GameConfig.SkySourcePath);
        // The triple quotes divide the source into the code before the JSON, the JSON, and the
        // code after it. Both pieces of code must stay the same to the letter.
        string[] before = real.Split("\"\"\""), after = baked.Split("\"\"\"");
        Assert.Equal((before[0], before[2]), (after[0], after[2]));
        Assert.Equal(Form(before[1]), Form(after[1]));

        // Reading and writing the JSON again evens out its layout, so that only a change of its
        // values fails the test.
        static string Form(string json) => Json.Write(Json.Read<SkyGradients.BakedFile>(json));
    }
}
