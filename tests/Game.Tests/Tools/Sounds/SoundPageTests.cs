using Game.Tests.Audio;
using Game.Tests.Ui;
using Tarnwel;
using Speakers = Tarnwel.Engine.Audio;

namespace Game.Tests.Tools.Sounds;

/// <summary>The sound designer's page under a developer's mouse, with the project's own sound program behind it.</summary>
public class SoundPageTests
{
    /// <summary>The sound that most tests use, and the signs on buttons: characters of the icon font.</summary>
    const string SOUND = "ui_click", PLAY = "\ue13c", PAUSE = "\ue12e", ACCEPT = "\ue06c", SCISSORS = "\ue14e", LOOP = "\ue1e7",
        LESS = "\ue11c", FLAG = "\ue060", KNOBS = "\ue29a", UNCHECKED = "\ue167", DICE = "\ue2c5";

    static string Folder => GameConfig.Project;
    static string Decisions => Path.Combine(GameConfig.Folder, "sounds.json");
    static SoundForge.Marks Decided => Json.Read<SoundForge.Marks>(File.ReadAllText(Decisions));

    /// <summary>A project folder with the sound program in it. Of the made sounds it has the game's own.</summary>
    static void BuildProject()
    {
        string program = Path.Combine("tools", "sound", "bin", "Release", "net10.0");
        string catalog = Path.Combine("Assets", "Resources", "Sounds");
        string shape = Path.Combine("Assets", "Scripts", "tools", "sounds", "shape");
        foreach (string folder in new[] { program, catalog, shape, Path.Combine("Made", "Sounds") })
            Directory.CreateDirectory(Path.Combine(Folder, folder));
        File.Copy(Project.In(catalog, "catalog.json"), Path.Combine(Folder, catalog, "catalog.json"));
        foreach (string file in Directory.GetFiles(Project.In(program)))
            File.Copy(file, Path.Combine(Folder, program, Path.GetFileName(file)));
        Directory.CreateSymbolicLink(Path.Combine(Folder, "Made", "Sounds", "game"), Project.In("Made", "Sounds", "game"));
    }

    static void FindSounds() =>
        Assets.LookIn(Path.Combine(Folder, "Made"), Path.Combine(Folders.Data, "Resources"), Path.Combine(Folders.Data, "Made"));

    static System.Diagnostics.Process StartProgram(string command) => System.Diagnostics.Process.Start("dotnet",
        [Path.Combine(Folder, "tools", "sound", "bin", "Release", "net10.0", "sound.dll"), command]);

    static void RunProgram(string command)
    {
        using var making = StartProgram(command);
        making.WaitForExit();
    }

    /// <summary>The loudest sample that the speakers get during an action.</summary>
    /// <param name="frames">Plays this number of frames.</param>
    static float Loudest(Action<int> frames, Action what)
    {
        Speakers.Volume = 1;
        var heard = Speakers.Recording = [];
        frames(1);
        heard.Clear();
        what();
        Speakers.Recording = null;
        return heard.Max(s => Math.Max(Math.Abs(s.X), Math.Abs(s.Y)));
    }

    [Fact]
    public void AVariantIsMadeShapedTrimmedAndAcceptedAndTheGameKeepsIt()
    {
        BuildProject();
        using (var desk = new SoundDesk(SOUND))
        {
            desk.AssertCostsNoMemory();
            float shipped = Loudest(desk.Frames, () => desk.Click(desk.Icon(desk.Row, PLAY)));
            Assert.Equal(Assets.Load<AudioClip>("Sounds/game/" + SOUND).Samples.Max(Math.Abs), shipped, shipped / 5);

            desk.RightClick(desk.Plate);
            desk.Click(desk.Word("Быстрая замена звука"));
            desk.Wait(() => desk.Says(desk.Row, "1 · дубль 1"));
            desk.Click(desk.Icon(desk.Row, ACCEPT));

            desk.OpenKnobs();
            desk.Click(desk.Knobs.GetAll<Slider>().First().Box, share: 0.99f);
            Assert.True(desk.Says(desk.Knobs, "+12 пт"));

            desk.Click(desk.Icon(desk.Knobs, SCISSORS));
            desk.Wait(() => desk.Popup("trim") is { Active: true });
            desk.Click(desk.Popup("trim/wave"), share: 0.6f);
            desk.Click(desk.Word("Принять"));
            desk.RightClick(desk.Plate);
            desk.Click(desk.Word("Копировать"));
            // Until the piece is cut, there is only the old recording. On a busy machine it may be cut already.
            Assert.True(!SoundLive.TrimBusy || SoundPlaylist.Items.Count == 0);
            desk.Wait(() => !SoundLive.TrimBusy);

            desk.RightClick(desk.Plate);
            desk.Click(desk.Word("Добавить в Мой плейлист"));
            desk.Click(desk.Word("Без категорий"));
        }

        FindSounds();
        SoundForge.TryInBatch = true;
        using var stage = new SoundStage();
        var heard = Assert.Single(Sfx.Clips(SOUND));
        var take = Assets.Load<AudioClip>("Sounds/cand/ui_click_1");
        var whole = Assets.Load<AudioClip>("Sounds/src/ui_click_1");
        Assert.Equal(0.6f * whole.Seconds, take.Seconds, 0.02f);
        // Twelve semitones higher, it is half as long.
        Assert.Equal(take.Seconds / 2, heard.Seconds, 0.001f);

        float loudest = Loudest(n => stage.Frames(n), () =>
        {
            Sfx.Ui(SOUND);
            stage.Frames(10);
        });
        Assert.Equal(heard.Samples.Max(Math.Abs) * GameConfig.I.sounds.sfx, loudest, loudest / 5);

        var added = Assert.Single(SoundPlaylist.Items, item => !item.temp);
        Assert.Equal("Щелчок 1", added.name);
        Assert.NotNull(SoundPlaylist.Clip(added.id));
    }

    /// <summary>The game lists its files when it starts, so it doesn't find the whole recording itself.</summary>
    [Fact]
    public void ANewRecordingIsHeardWhileItIsTrimmedAlsoInTheNextParty()
    {
        BuildProject();
        string made = Path.Combine("Made", "Sounds");
        foreach (string list in new[] { "variants.json", "trims.json" })
            File.Copy(Project.In(made, list), Path.Combine(Folder, made, list));
        FindSounds();
        using var desk = new SoundDesk(SOUND);
        desk.Click(desk.Icon(desk.Row, ACCEPT));
        desk.Click(desk.Icon(desk.Row, LOOP));
        desk.RightClick(desk.Plate);
        desk.Click(desk.Word("Быстрая замена звука"));
        desk.Click(desk.Icon(desk.Row, PLAY));
        desk.Wait(() => desk.Says(desk.Row, "1 · дубль 1"));
        // The old one has ended.
        Assert.Equal(0, Loudest(desk.Frames, () => desk.Frames(30)));
        World.I.Menu.LoadParty("");
        desk.Frames(60);
        desk.Open();
        desk.OpenKnobs();
        desk.Click(desk.Icon(desk.Knobs, SCISSORS));
        desk.Wait(() => desk.Popup("trim") is { Active: true });
        Assert.InRange(Loudest(desk.Frames, () => desk.Click(desk.Word("Слушать кусок"))), 0.1f, 1);
    }

    [Fact]
    public void ACopyThatCouldNotBePastedDoesNotComeInstead()
    {
        using var desk = new SoundDesk(SOUND);
        foreach (string word in new[] { "Копировать", "Вставить" })
        {
            desk.RightClick(desk.Plate);
            desk.Click(desk.Word(word));
        }
        // The note that there is no sound program goes away. Then somebody builds it.
        desk.Frames(500);
        BuildProject();
        desk.RightClick(desk.Plate);
        desk.Click(desk.Word("Быстрая замена звука"));
        desk.Wait(() => !SoundLive.Busy(SoundForge.Key(SOUND, 1)));
        Assert.True(desk.Says(desk.Row, "1 · дубль 1"));
    }

    [Fact]
    public void WhatWasAcceptedIsInTheGameAfterTheNextMaking()
    {
        BuildProject();
        File.WriteAllText(Path.Combine(GameConfig.Folder, "sounds.json"), """
            {"marks": [{"id": "hero_walk", "v": 4, "state": "ok"}, {"id": "hero_walk", "v": 2, "state": "ok"},
                       {"id": "ui_click", "v": 1, "state": "ok"}],
             "volumes": [{"id": "ui_click", "pct": 50}], "reaches": [{"id": "hero_legs", "pct": 70}],
             "pulses": [{"id": "warlord_step", "pct": 0}], "shapes": [{"id": "ui_click", "v": 1, "pitch": 12, "tail": 100}]}
            """);
        RunProgram("decided");
        FindSounds();

        using var stage = new SoundStage();
        var click = Assets.Load<AudioClip>("Sounds/game/" + SOUND);
        var heard = Assert.Single(Sfx.Clips(SOUND));
        Assert.Equal(click.Seconds / 2, heard.Seconds, 0.001f);
        Assert.Equal(click.Samples.Max(Math.Abs) / 2, heard.Samples.Max(Math.Abs), 0.02f);
        Assert.Equal([Steps(2), Steps(4)], Sfx.Clips("hero_walk").Select(c => c.Samples));
        Assert.Equal((0.7f, 0), (Sfx.Reach("hero_legs"), Sfx.PulseRate("warlord_step")));
        Assert.False(new SoundForge(owner: null, new("tool")).Pending);
        // The next making has to undo what is no longer decided: that ui_click is half as loud, and which steps are heard.
        string decisions = Path.Combine(GameConfig.Folder, "sounds.json"), decided = File.ReadAllText(decisions);
        foreach (string gone in new[] { "volumes", "hero_walk" })
        {
            File.WriteAllText(decisions, decided.Replace($"\"{gone}\"", "\"none\""));
            Assert.True(new SoundForge(owner: null, new("tool")).Pending, gone);
        }
        Assert.True(Sfx.Clips("hero_walk").Count > 2);

        static float[] Steps(int v) => Assets.Load<AudioClip>("Sounds/game/hero_walk__" + v).Samples;
    }

    /// <summary>One order is for a sound that the game no longer has. The seventh variant of another is one more than it had.</summary>
    [Fact]
    public void OrdersAreMadeAndStruckOut()
    {
        BuildProject();
        string decisions = Path.Combine(GameConfig.Folder, "sounds.json");
        File.WriteAllText(decisions, """
            {"marks": [{"id": "gone", "v": 1, "state": "regen"}, {"id": "ui_click", "v": 1, "state": "regen"},
                       {"id": "hero_walk", "v": 7, "state": "want"}],
             "trims": [{"id": "ui_click", "v": 1, "a": 0.01, "b": 0.03}, {"id": "ui_open", "v": 1, "a": 0.01, "b": 0.03}]}
            """);
        RunProgram("orders");
        var left = Json.Read<SoundForge.Marks>(File.ReadAllText(decisions));
        Assert.Equal("gone", Assert.Single(left.marks).id);
        // The new recording is whole.
        Assert.Equal("ui_open", Assert.Single(left.trims).id);

        var accepted = Enumerable.Range(1, 7).Select(v => $$"""{"id": "hero_walk", "v": {{v}}, "state": "ok"}""");
        File.WriteAllText(decisions, $$"""{"marks": [{{string.Join(", ", accepted)}}]}""");
        RunProgram("decided");
        FindSounds();
        using var stage = new SoundStage();
        Assert.Equal(7, Sfx.Clips("hero_walk").Count);
    }

    /// <summary>The second recording, of a long storm, takes the program much longer than a look at the file.</summary>
    [Fact]
    public void WhatIsDecidedWhileOrdersAreMadeIsKept()
    {
        BuildProject();
        string decisions = Path.Combine(GameConfig.Folder, "sounds.json");
        File.WriteAllText(decisions, """
            {"marks": [{"id": "ui_click", "v": 1, "state": "regen"}, {"id": "storm_twister", "v": 1, "state": "regen"}]}
            """);
        SoundForge.Marks Now() => Json.Read<SoundForge.Marks>(File.ReadAllText(decisions));
        using var making = StartProgram("orders");
        SpinWait.SpinUntil(() => Now().marks.Count < 2 || making.HasExited, 60_000);
        var now = Now();
        now.likes.Add("wind");
        File.WriteAllText(decisions, Json.Write(now));
        making.WaitForExit();
        Assert.Empty(Now().marks);
        Assert.Equal("wind", Assert.Single(Now().likes));
    }

    /// <summary>Decisions wait a moment for the hand to rest, and another world may begin meanwhile.</summary>
    [Fact]
    public void AKnobTurnedJustBeforeTheNextPartyIsKept()
    {
        using var desk = new SoundDesk(SOUND);
        desk.Click(desk.Icon(desk.Row, ACCEPT));
        desk.OpenKnobs();
        desk.Knobs.GetAll<Slider>().First().Value = 7;
        World.I.Menu.LoadParty("");
        desk.Frames(60);
        SoundForge.WaitWritten();
        Assert.Contains("\"pitch\": 7", File.ReadAllText(Path.Combine(GameConfig.Folder, "sounds.json")));
    }

    /// <summary>
    /// The settings window starts further copies of the game, to try other screens. This one accepts a sound, takes back a like, and
    /// likes another sound.
    /// </summary>
    [Fact]
    public void DecisionsOfAnotherCopyOfTheGameAreKept()
    {
        string path = Path.Combine(GameConfig.Folder, "sounds.json");
        File.WriteAllText(path, """{"likes": ["frog_jump", "wind"], "volumes": [{"id": "wind", "pct": 50}]}""");
        using var desk = new SoundDesk(SOUND);
        desk.Click(desk.Icon(desk.Row, ACCEPT));
        SoundForge.WaitWritten();
        var other = Json.Read<SoundForge.Marks>(File.ReadAllText(path));
        other.marks.Add(new() { id = "wind", v = 1, state = "ok" });
        other.likes = ["frog_jump", "rain_heavy"];
        File.WriteAllText(path, Json.Write(other));

        desk.Click(desk.Icon(desk.Row, LESS));
        SoundForge.WaitWritten();
        var both = Json.Read<SoundForge.Marks>(File.ReadAllText(path));
        Assert.Equal([SOUND, "wind"], both.marks.Select(m => m.id));
        Assert.Equal(["frog_jump", "rain_heavy"], both.likes);
        Assert.Equal(["ui_click", "wind"], both.volumes.Select(v => v.id).Order());
    }

    /// <summary>As when decisions of two developers are joined by hand while the game runs.</summary>
    [Fact]
    public void WhatIsDecidedWhileTheFileIsDamagedIsWrittenOnceItIsMended()
    {
        string path = Path.Combine(GameConfig.Folder, "sounds.json");
        using var desk = new SoundDesk(SOUND);
        File.WriteAllText(path, "<<<<<<< ours");
        desk.Click(desk.Icon(desk.Row, ACCEPT));
        SoundForge.WaitWritten();
        desk.Frames(5);
        Assert.Equal("<<<<<<< ours", File.ReadAllText(path));
        Assert.Contains(Scenes.All<Label>(), l => l.Text.Contains("sounds.json"));

        File.WriteAllText(path, """{"likes": ["wind"]}""");
        SoundForge.FlushSave();
        var file = Json.Read<SoundForge.Marks>(File.ReadAllText(path));
        Assert.Equal((SOUND, "wind"), (Assert.Single(file.marks).id, Assert.Single(file.likes)));
    }

    [Fact]
    public void TheKnobsOfARowTellTheirValuesAlsoAfterThoseOfThePlaylist()
    {
        using var desk = new SoundDesk(SOUND);
        SoundPlaylist.Add(new("a", new float[800], channels: 1, rate: 8000), name: "a", src: "", SoundShape.Knobs.Neutral,
            loop: false, origin: "");
        desk.Click(desk.Icon(desk.Row, ACCEPT));
        desk.OpenKnobs();
        desk.Click(desk.Word("Мой плейлист"));
        desk.RightClick((UiObject)desk.Listed("playlist1").Find("plate"));
        desk.Click(desk.Word("Ручки звучания"));
        Assert.NotNull(desk.Listed("knobs"));
        World.I.Menu.Close();
        desk.Click(desk.Knobs.GetAll<Slider>().First().Box, share: 0.99f);
        Assert.True(desk.Says(desk.Knobs, "+12 пт"));
    }

    /// <summary>Of this sound several variants may be accepted together.</summary>
    [Fact]
    public void AClickOnAVariantOpensItsOwnKnobs()
    {
        using var desk = new SoundDesk("hero_walk");
        var plates = () => desk.Row.GetAll<Image>().Where(image => image.Object.Name == "plate").ToArray();
        Slider Pitch(int variant)
        {
            desk.Click(plates()[variant - 1].Box, share: 0.9f);
            return desk.Knobs.GetAll<Slider>().First();
        }
        Pitch(2).Value = 7;
        Pitch(4).Value = 5;
        Assert.Equal(7, Pitch(2).Value);
        Assert.Equal(5, Pitch(4).Value);
        desk.Click(plates()[3].Box, share: 0.9f);
        Assert.Null(desk.Knobs);
    }

    /// <summary>Four more variants are ordered, so that the row scrolls sideways. The last one is clicked.</summary>
    [Fact]
    public void AVariantStaysInSightWhenItsKnobsOpen()
    {
        var orders = Enumerable.Range(7, 4).Select(v => $$"""{"id": "hero_walk", "v": {{v}}, "state": "want"}""");
        File.WriteAllText(Decisions, $$"""{"marks": [{{string.Join(", ", orders)}}]}""");
        using var desk = new SoundDesk("hero_walk");
        var last = () => desk.Row.GetAll<Image>().Last(image => image.Object.Name == "plate").Box;
        desk.Click((UiObject)desk.Row.Find("hscroll"), share: 0.99f);
        var place = last().ScreenRect();
        desk.Click(last(), share: 0.9f);
        Assert.NotNull(desk.Knobs);
        Assert.Equal(place.X, last().ScreenRect().X, 1f);
    }

    /// <summary>A search for a sound opens its folded group and drops the filter that hides it.</summary>
    [Fact]
    public void WhatASearchHasOpenedIsOpenAtTheNextStart()
    {
        File.WriteAllText(Decisions, """{"collapsed": ["Герой", "Мир"], "onlyNew": true}""");
        using var desk = new SoundDesk("hero_walk");
        desk.Frames(60);
        SoundForge.WaitWritten();
        Assert.Equal(("Мир", false), (Assert.Single(Decided.collapsed), Decided.onlyNew));
    }

    /// <summary>All other rows are pale while knobs are open, but not when a filter hides these.</summary>
    [Fact]
    public void HiddenKnobsLeaveThePageClear()
    {
        using var desk = new SoundDesk(SOUND);
        bool Pale() => desk.Page.GetAll<UiGroup>().Any(group => group.Object.Name == "row" && group.Alpha < 1);
        desk.Click(desk.Icon(desk.Row, ACCEPT));
        desk.OpenKnobs();
        Assert.True(Pale());
        // The first filter shows only sounds without an accepted variant.
        desk.Click(desk.Icon(desk.Popup("window/main/soundsBar"), UNCHECKED));
        Assert.Null(desk.Knobs);
        Assert.False(Pale());
    }

    [Fact]
    public void TheClickThatEndsANameDoesWhatItMeans()
    {
        using var desk = new SoundDesk(SOUND);
        SoundPlaylist.Add(new("a", new float[80000], channels: 1, rate: 8000), name: "a", src: "", SoundShape.Knobs.Neutral,
            loop: false, origin: "");
        desk.Click(desk.Word("Мой плейлист"));
        Name("Шаги");
        desk.Click((UiObject)desk.Listed("playlist1").Find("plate"));
        Assert.True(desk.Says(desk.Listed("playlist1"), PAUSE));
        Name("Залпы");
        desk.RightClick((UiObject)desk.Listed("playlist1").Find("plate"));
        Assert.NotNull(desk.Popup("ctxShade"));
        Assert.Equal(["Шаги", "Залпы"], SoundPlaylist.Cats.Select(category => category.name));

        void Name(string category)
        {
            desk.Click(desk.Word("Новая категория"));
            Devices.Type(category);
            desk.Frames(2);
        }
    }

    /// <summary>The end is pulled to the left of the place that is heard, and then to the clip's own end.</summary>
    [Fact]
    public void ALoopedPieceBeginsAgainWhereverItsEndIsPulled()
    {
        using var desk = new SoundDesk(SOUND);
        var hall = new SceneObject("hall");
        var (voice, piece) = (hall.Add<AudioSource>(), hall.Add<RangePlay>());
        (voice.IgnoresPause, voice.Clip) = (true, new("long", new float[80000], channels: 1, rate: 8000));
        float end = 6;
        piece.Init(voice, () => (1, end));
        piece.Once = false;
        piece.Begin();
        desk.Frames(180);
        Assert.Equal(4, voice.Seconds, 0.1f);
        end = 2;
        desk.Frames(30);
        Assert.Equal(1.5f, voice.Seconds, 0.1f);

        end = voice.Clip.Seconds;
        piece.At(9.6f);
        desk.Frames(60);
        Assert.Equal(1.6f, voice.Seconds, 0.1f);
    }

    /// <summary>Each round of this sound has another pitch, so the page begins it anew every time.</summary>
    [Fact]
    public void ALoopThatIsSwitchedOffEnds()
    {
        using var desk = new SoundDesk("frog_jump");
        desk.Click(desk.Icon(desk.Row, LOOP));
        desk.Click(desk.Icon(desk.Row, PLAY));
        float Later() => Loudest(desk.Frames, () => desk.Frames(300));
        Assert.True(Later() > 0);
        desk.Click(desk.Icon(desk.Row, LOOP));
        desk.Frames(300);
        Assert.Equal(0, Later());
    }

    [Fact]
    public void ALoopIsBackAtItsOwnPitchWhenItsRepeatsNoLongerDiffer()
    {
        using var desk = new SoundDesk("frog_jump");
        var voice = ((SceneObject)World.I.Menu.Object.Find("SoundForgeVoice")).Get<AudioSource>();
        desk.Click(desk.Icon(desk.Row, ACCEPT));
        desk.OpenKnobs();
        desk.Click(desk.Icon(desk.Row, LOOP));
        desk.Click(desk.Icon(desk.Row, PLAY));
        Assert.NotEqual(1, voice.Pitch);
        desk.Click(desk.Word("Смена высоты"));
        Assert.Equal((true, 1), (voice.Playing, voice.Pitch));
    }

    /// <summary>The first sound varies by itself, but less than the dice would let it; the other keeps its pitch.</summary>
    [Theory]
    [InlineData("hero_walk", true,  0.8f)]
    [InlineData(SOUND,       false, 3)]
    public void ASecondPressOnTheDiceTakesTheFirstOneBack(string sound, bool varies, float semitones)
    {
        using var desk = new SoundDesk(sound);
        for (int i = 0; i < 2; i++) desk.Click(desk.Icon(desk.Row, DICE));
        SoundForge.WaitWritten();
        var walk = Decided.walks.Single(w => w.id == sound);
        Assert.Equal((varies, varies, semitones), (walk.on, walk.rand, walk.randStep));
    }

    /// <summary>The button that repeats a sound as the game would is beside its knobs, and so is gone with them.</summary>
    [Fact]
    public void RepeatsEndWhenTheirKnobsAreShut()
    {
        using var desk = new SoundDesk("frog_jump");
        desk.Click(desk.Icon(desk.Row, ACCEPT));
        desk.OpenKnobs();
        desk.Click(desk.Word("Послушать"));
        float Later() => Loudest(desk.Frames, () => desk.Frames(120));
        Assert.True(Later() > 0);
        desk.Click(desk.Icon(desk.Row, KNOBS));
        desk.Frames(5);
        Assert.Equal(0, Later());
    }

    /// <summary>This sound is so long that its rendering takes a while.</summary>
    [Fact]
    public void AKnobThatIsTurnedDuringARenderingIsHeardToo()
    {
        using var desk = new SoundDesk("bg_forest");
        var voice = ((SceneObject)World.I.Menu.Object.Find("SoundForgeVoice")).Get<AudioSource>();
        desk.Click(desk.Icon(desk.Row, ACCEPT));
        desk.OpenKnobs();
        var knobs = desk.Knobs.GetAll<Slider>().ToArray();
        var (pitch, drive) = (knobs[0], knobs[3]);
        drive.Value = 40;
        desk.Frames(22);   // the rendering has just begun
        pitch.Value = 12;
        desk.Frames(22);
        float half = Assets.Load<AudioClip>("Sounds/game/bg_forest").Seconds / 2;
        desk.Wait(() => voice.Clip is { } heard && Math.Abs(heard.Seconds - half) < 0.01f);
    }

    /// <param name="byKnobs">Whether it is played with the button beside its knobs: then its repeats differ in pitch.</param>
    [Theory]
    [InlineData("warlord_step", false)]
    [InlineData("frog_jump",    true)]
    public void ANewVolumeIsHeardAtOnceInARepeatedSound(string sound, bool byKnobs)
    {
        using var desk = new SoundDesk(sound);
        if (byKnobs)
        {
            desk.Click(desk.Icon(desk.Row, ACCEPT));
            desk.OpenKnobs();
        }
        desk.Click(byKnobs ? desk.Word("Послушать") : desk.Icon(desk.Row, PLAY));
        float Now() => Loudest(desk.Frames, () => desk.Frames(60));
        float before = Now();
        for (int i = 0; i < 8; i++) desk.Click(desk.Icon(desk.Row, LESS));
        Assert.InRange(Now() / before, 0.1f, 0.5f);
    }

    /// <summary>A turned knob lets its sound be heard a moment later.</summary>
    [Fact]
    public void AKnobIsNotHeardOnceAnotherSoundPlaysOrThePlaylistIsClosed()
    {
        using var desk = new SoundDesk(SOUND);
        var voice = ((SceneObject)World.I.Menu.Object.Find("SoundForgeVoice")).Get<AudioSource>();
        for (int seconds = 10; seconds <= 20; seconds += 10)
            SoundPlaylist.Add(new("a", new float[8000 * seconds], channels: 1, rate: 8000), name: "a", src: "",
                SoundShape.Knobs.Neutral, loop: false, origin: "");
        desk.Click(desk.Word("Мой плейлист"));
        desk.RightClick((UiObject)desk.Listed("playlist1").Find("plate"));
        desk.Click(desk.Word("Ручки звучания"));
        desk.Listed("knobs").GetAll<Slider>()[0].Value = 5;
        desk.Click((UiObject)desk.Listed("playlist2").Find("plate"));
        desk.Frames(60);
        Assert.Equal((true, 20), (voice.Playing, voice.Clip.Seconds));

        desk.Listed("knobs").GetAll<Slider>()[0].Value = 6;
        World.I.Menu.Close();
        desk.Frames(60);
        Assert.False(voice.Playing);
    }

    /// <summary>The page jumps to a sound that was searched for, whose row then flashes for a moment.</summary>
    [Fact]
    public void ABookmarkShowsAlsoIfItIsSetWhileTheRowFlashes()
    {
        using var desk = new SoundDesk(SOUND);
        desk.Click(desk.Icon(desk.Row, FLAG));
        desk.Frames(240);
        Assert.Equal(0.09f, desk.Row.Get<Image>().Color.A, 0.01f);
    }

    /// <summary>At its end a glide takes less than half a pixel a frame, which an icon on whole pixels must not round away.</summary>
    [Fact]
    public void IconsStayOnTheirButtonsWhileThePageGlides()
    {
        using var desk = new SoundDesk(SOUND);
        for (int i = 0; i < 5; i++) desk.Scroll(notches: 1);
        var icon = desk.Row.GetAll<SharpIcon>().First().Object;
        Assert.InRange(((UiObject)icon).Place.Length(), 0, 1);
    }

    [Fact]
    public void EscapeClosesTheMenuBeforeTheWindow()
    {
        using var desk = new SoundDesk(SOUND);
        desk.RightClick(desk.Plate);
        Assert.NotNull(desk.Popup("ctxShade"));
        World.I.Menu.Close();
        Assert.Equal((null, true), (desk.Popup("ctxShade"), World.I.SettingsOpen));
        World.I.Menu.Close();
        Assert.False(World.I.SettingsOpen);
    }

    /// <summary>It goes into the shorter column, so the list's end isn't the place to look for it.</summary>
    [Fact]
    public void ANewCategoryIsInSightBelowALongList()
    {
        using var desk = new SoundDesk(SOUND);
        for (int i = 0; i < 100; i++)
        {
            var clip = new AudioClip("a", new float[800], channels: 1, rate: 8000);
            SoundPlaylist.Add(clip, name: "a", src: "", SoundShape.Knobs.Neutral, loop: false, origin: "");
        }
        desk.Click(desk.Word("Мой плейлист"));
        desk.Click(desk.Word("Новая категория"));
        var view = desk.Popup("plShade/plPanel/plView");
        var name = view.GetAll<TextField>().Single().Box;
        Assert.True(view.Contains(name.ToWorld(name.Rect.Center)));

        // The players' game puts away all that is open, and not only the topmost part.
        desk.RightClick((UiObject)desk.Listed("playlist1").Find("plate"));
        World.I.Menu.CloseAll();
        desk.Open();
        Assert.Null(desk.Popup("plShade"));
    }

    [Fact]
    public void ThePlaylistFollowsTheWindowsWidth()
    {
        WindowShapeTests.Resize(2560, 1080);
        using var desk = new SoundDesk(SOUND);
        desk.Click(desk.Word("Мой плейлист"));
        WindowShapeTests.Resize(1280, 720);
        desk.Frames(5);
        Assert.InRange(desk.Popup("plShade/plPanel").Size.X, 0, 1280);
        Assert.InRange(desk.Listed("plCard0").Size.X, 0, 640);
    }

    /// <summary>Two sounds without a category, and two categories, of which the second stands below the first.</summary>
    [Fact]
    public void ThePlaylistIsSortedByDragging()
    {
        using var desk = new SoundDesk(SOUND);
        foreach (string name in new[] { "a", "b" })
        {
            var clip = new AudioClip(name, new float[800], channels: 1, rate: 8000);
            SoundPlaylist.Add(clip, name, src: "", SoundShape.Knobs.Neutral, loop: false, origin: "");
        }
        var (first, second) = (SoundPlaylist.AddCategory("Шаги"), SoundPlaylist.AddCategory("Залпы"));
        desk.Click(desk.Word("Мой плейлист"));
        Assert.Equal((1, 1), (first.col, second.col));

        desk.Drag(desk.Listed("playlist2"), desk.Listed("playlist1"), share: 0.1f);
        Assert.Equal("b0 a0", Order());
        desk.Drag(desk.Listed("playlist1"), desk.Listed("plCard2"));
        Assert.Equal("b0 a2", Order());
        desk.Drag(desk.Word("Залпы"), desk.Word("Шаги"));
        Assert.Equal([second, first], SoundPlaylist.Cats);
        desk.Drag(desk.Word("Залпы"), desk.Listed("plCard0"));
        Assert.Equal(0, second.col);

        static string Order() => string.Join(' ', SoundPlaylist.Items.Select(i => i.name + i.cat));
    }

    /// <summary>A new piece was chosen out of the whole recording, but the sound program was busy and couldn't cut it.</summary>
    [Fact]
    public void ACopyOfAPieceIsThePieceThatOneHears()
    {
        BuildProject();
        string made = Path.Combine(Folder, "Made", "Sounds"), whole = Path.Combine(made, "src", "ui_click_1.flac");
        Directory.CreateDirectory(Path.GetDirectoryName(whole));
        File.Copy(Project.In("Made", "Sounds", "game", "wind.flac"), whole);
        File.WriteAllText(Path.Combine(made, "trims.json"), """
            {"items": [{"key": "ui_click#1", "id": "ui_click", "v": 1, "src": "ui_click_1", "a": 0, "b": 1, "dur": 10, "peak": 0.9}]}
            """);
        File.WriteAllText(Path.Combine(GameConfig.Folder, "sounds.json"), """{"trims": [{"id": "ui_click", "v": 1, "a": 2, "b": 4}]}""");
        FindSounds();
        using var desk = new SoundDesk(SOUND);
        desk.RightClick(desk.Plate);
        desk.Click(desk.Word("Копировать"));
        Assert.Equal(2, Assert.Single(SoundPlaylist.Items).dur, 0.01f);
    }

    /// <summary>It has the name of the sound of the playlist that was pasted there. The number tells it from its neighbours.</summary>
    [Fact]
    public void ALongNameOfAVariantIsShortenedButForItsNumber()
    {
        BuildProject();
        const string LIST = "variants.json";
        string made = File.ReadAllText(Project.In("Made", "Sounds", LIST));
        var list = Json.Read<SoundForge.Catalog>(made);
        list.events.Find(sound => sound.id == SOUND).names[0] = "Лаборатория: ворота открываются 12";
        File.WriteAllText(Path.Combine(Folder, "Made", "Sounds", LIST), Json.Write(list));
        FindSounds();
        using var desk = new SoundDesk(SOUND);
        var name = desk.Row.GetAll<Label>().Single(l => l.Text.StartsWith("1 · Лаб"));
        Assert.EndsWith("12", name.Text);
        Assert.InRange(name.PreferredWidth, 50, name.Box.Rect.W);
    }

    /// <summary>The second sound also has a control for its strokes, which leaves less room.</summary>
    [Theory]
    [InlineData("lab_gate_open")]
    [InlineData("rocket_engine_space", true)]
    public void ALongTitleIsWholeBesideTheButtons(string sound, bool pulse = false)
    {
        if (pulse)
            File.WriteAllText(Path.Combine(GameConfig.Folder, "sounds.json"), $$"""{"pulses": [{"id": "{{sound}}", "pct": 50}]}""");
        using var desk = new SoundDesk(sound);
        var title = desk.Row.GetAll<Label>().First();
        var place = title.Box.ScreenRect();
        // The like stands to the left of the title.
        var buttons = desk.Row.GetAll<Button>().Select(b => ((UiObject)b.Object).ScreenRect())
            .Where(b => b.X > place.X && b.Y < place.Top && b.Top > place.Y);
        Assert.InRange(place.Right, place.X, buttons.Min(b => b.X));
        Assert.InRange(title.PreferredWidth * title.BestFitMin / title.FontSize, 0, title.Box.Rect.W);
    }

    /// <summary>The names are much wider than their places, and the categories too many for one column of the menu.</summary>
    [Fact]
    public void LongNamesAndManyCategoriesStayWithinTheirPlaces()
    {
        const string LONG = "Лаборатория: ворота открываются и закрываются, а потом открываются снова, и так без конца";
        using var desk = new SoundDesk(SOUND);
        SoundPlaylist.Add(new("a", new float[800], channels: 1, rate: 8000), LONG + " 12", src: "", SoundShape.Knobs.Neutral,
            loop: false, origin: "");
        for (int i = 0; i < 50; i++) SoundPlaylist.AddCategory(LONG);
        desk.Click(desk.Word("Мой плейлист"));
        var name = desk.Listed("playlist1").GetAll<Label>().Single(l => l.Text.EndsWith("… 12"));
        Assert.InRange(name.PreferredWidth, 50, name.Box.Rect.W);
        var heading = desk.Listed("plCard1").Parent.GetAll<Label>().First(l => l.Text.EndsWith('…'));
        Assert.InRange(heading.PreferredWidth, 300, desk.Listed("plCard1").Rect.W);

        World.I.Menu.Close();
        desk.RightClick(desk.Plate);
        desk.Click(desk.Word("Добавить в Мой плейлист"));
        desk.Click((UiObject)desk.Popup("ctxShade/ctxSub").Children.Last());
        Assert.Equal(50, SoundPlaylist.Items.Last().cat);
    }
}
