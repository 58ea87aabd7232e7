using Tarnwel;

namespace Game.Tests.Hero;

/// <summary>A rig dressed in small sheets, stepped by hand. Its frames are told apart by their numbers.</summary>
public sealed class RigTests : IDisposable
{
    /// <summary>Numbers of two of the rig's parts.</summary>
    const int HEAD = 0, BODY = 1;

    /// <summary>Number of rigs so far. It keeps their sheets' names apart.</summary>
    static int made;

    readonly string folder = Directory.CreateTempSubdirectory("rig").FullName, name = $"rig{++made}_";
    readonly SceneObject owner;
    Rig rig;

    public RigTests()
    {
        Directory.CreateDirectory(Path.Combine(folder, "Sprites"));
        App.Begin(["-batchmode"]);
        WorldTime.Begin();
        owner = new("machine");
    }

    public void Dispose()
    {
        App.End();
        Assets.LookIn(Path.Combine(Folders.Data, "Resources"), Path.Combine(Folders.Data, "Made"));
        Directory.Delete(folder, true);
    }

    void PaintSheet(string sheet, int frames)
    {
        // Each frame is 4 wide and 8 high, and stands on the middle of its lower edge.
        var picture = new Texture(4 * frames, 8);
        picture.Pixels.Fill(new(255, 255, 255));
        File.WriteAllBytes(Path.Combine(folder, "Sprites", name + sheet + ".png"), picture.ToPng());
        File.AppendAllText(Path.Combine(folder, "Sprites", "sheets.txt"), $"{name}{sheet} {frames} 4 8 2 0\n");
    }

    /// <summary>Sheets as "name frames"; a chassis, a body and a head are always there.</summary>
    void Dress(params string[] sheets)
    {
        string[] needed = ["chassis 5", "body 5", "head 1"];
        foreach (string sheet in needed.Where(n => !sheets.Any(s => s.StartsWith(n.Split(' ')[0] + " "))).Concat(sheets))
            PaintSheet(sheet.Split(' ')[0], int.Parse(sheet.Split(' ')[1]));
        Assets.LookIn(folder);
        rig = new(owner, material: null, order: 0);
        rig.Assemble(name + "head", name + "body", name + "chassis", bodyMount: new(0, 6), headMount: new(0, 12));
    }

    static void Pass(float seconds)
    {
        Time.ForcedDelta = seconds;
        App.Frame();
        WorldTime.Frame();
    }

    SpriteRenderer Layer(string layer) => owner.Find(layer).Get<SpriteRenderer>();
    int Shown(string layer) => Tex.FrameOf(Layer(layer).Sprite);

    /// <summary>
    /// Body and head go up and down twice in a cycle of four frames. If "every" isn't 0, they do so once in that many pixels of
    /// walking instead; a cycle then covers "stride" pixels. The fifth frame is for bracing.
    /// </summary>
    /// <param name="frames">frames of the walk that have been played</param>
    [Theory]
    [InlineData(0, 0, 0,  0, 0)]
    [InlineData(0, 0, 1,  1, 1)]
    [InlineData(0, 0, 3,  3, 1)]
    [InlineData(0, 0, 4,  0, 0)]
    [InlineData(16, 8, 2, 2, 0)]
    [InlineData(16, 8, 3, 3, 1)]
    public void AWalkBobs(float stride, float every, float frames, int step, float bob)
    {
        Dress();
        (rig.StridePx, rig.BobEvery) = (stride, every);
        rig.Walk(dt: 1, fps: frames);
        Assert.Equal((step, bob), (rig.Step, rig.Bobbed));
        Assert.Equal(new Vector2(0, 6 + bob), rig.PartAt(BODY));
        rig.Brace();
        Assert.Equal((4, 0f), (Shown("chassis"), rig.Bobbed));
    }

    /// <summary>
    /// Wheels stay as they have rolled while the chassis parks, works and drives on. Its walk has four frames, and so has each of
    /// the three moments of its folding.
    /// </summary>
    [Fact]
    public void AParkedChassisKeepsItsWheels()
    {
        Dress("chassis_fold 12", "chassis_stand 4");
        string After(float seconds, Action act)
        {
            Pass(seconds);
            act();
            return Layer("chassis").Sprite.Name.Split("chassis_")[1];
        }
        void Rest() => rig.Idle(live: true);
        Assert.Equal("2", After(0, () => rig.Walk(dt: 1, fps: 2)));
        Assert.Equal("fold_6", After(0.2f, Rest));
        Assert.Equal("stand_2", After(0.3f, Rest));
        Assert.Equal("stand_2", After(0.1f, rig.Brace));
        Assert.Equal("fold_7", After(0.22f, () => rig.Walk(dt: 1, fps: 1)));
        Assert.Equal("0", After(0.25f, () => rig.Walk(dt: 1, fps: 1)));
    }

    /// <summary>A swing takes four steps. Its frames play from step 0.7 to 3.3; before and after, the first is held.</summary>
    [Theory]
    [InlineData(0.6f, 0)]
    [InlineData(1.1f, 1)]
    [InlineData(3.3f, 7)]
    [InlineData(3.4f, 0)]
    [InlineData(5.1f, 1)]
    public void ASwingPlaysItsFramesOnce(float steps, int frame)
    {
        Dress("body_work 8");
        rig.Work(dt: 1, fps: steps, Rig.Tool.Swing);
        Assert.Equal((frame, frame), (rig.WorkFrame, Shown("body")));
    }

    /// <summary>The rig works for five frames, each a little longer than a picture of the tool, and then idles. −1: no tool.</summary>
    [Fact]
    public void AHeldToolGoesBackTheWayItCame()
    {
        Dress("body_work 4");
        var shown = new List<int>();
        for (int i = 0; i < 12; i++)
        {
            Pass(0.11f);
            if (i < 5) rig.Work(0.11f, fps: 10, Rig.Tool.Hold);
            else rig.Idle(live: false);
            shown.Add(Layer("body").Sprite.Name.Contains("work") ? Shown("body") : -1);
        }
        Assert.Equal([1, 2, 3, 3, 3, 3, 2, 1, 0, -1, -1, -1], shown);
    }

    [Fact]
    public void AnIdleHeadLooksAroundAndComesBack()
    {
        Dress("head_look 4", "chassis_fold 3");
        rig.RestPause = 1;
        var poses = new List<int>();
        for (float t = 0; t < 4.5f; t += 0.15f)
        {
            Pass(0.15f);
            rig.Idle(live: true);
            int pose = Layer("head").Sprite.Name.Contains("look") ? Shown("head") : 0;
            if (poses.LastOrDefault(-1) != pose) poses.Add(pose);
        }
        Assert.Equal([0, 1, 2, 3, 2, 1, 0], poses);
    }

    /// <summary>A gunner that shoots in the middle of a scene drops it; the next one begins from its start.</summary>
    [Fact]
    public void AShotEndsARest()
    {
        Dress("body_idle 16");
        rig.RestPause = 0;
        string After(float seconds, Action act)
        {
            Pass(seconds);
            act();
            return Layer("body").Sprite.Name.Split("body_")[1];
        }
        void Rest() => rig.Idle(live: true);
        Assert.Equal("idle_0", After(0.1f, Rest));
        Assert.Equal("idle_2", After(0.3f, Rest));
        Assert.Equal("1", After(0.1f, rig.Fire));
        Assert.Equal("idle_0", After(0.1f, Rest));
    }

    /// <summary>
    /// A machine that walks off in the middle of a scene puts its tool back on the way: as it took it out if it had just begun, and
    /// otherwise as at the scene's end.
    /// </summary>
    [Theory]
    [InlineData(0.55f, "idle_4 idle_3 idle_1 0")]
    [InlineData(1.3f, "idle_10 idle_12 idle_14 0")]
    public void AMachineThatIsCalledAwayPutsItsToolBack(float rest, string shown)
    {
        Dress("body_idle 16");
        rig.RestPause = 0;
        rig.Idle(live: true);
        Pass(rest);
        rig.Idle(live: true);
        var seen = new List<string> { Layer("body").Sprite.Name.Split("body_")[1] };
        foreach (float wait in (float[])[0.06f, 0.1f, 0.1f])
        {
            Pass(wait);
            rig.Walk(wait, fps: 8);
            seen.Add(Layer("body").Sprite.Name.Split("body_")[1]);
        }
        Assert.Equal(shown, string.Join(' ', seen));
    }

    /// <summary>
    /// A chassis folds when it stands, and is up again before its first step. From work, which it does braced, it rests at once.
    /// </summary>
    [Fact]
    public void AChassisFoldsAtRest()
    {
        Dress("chassis 4", "chassis_fold 4", "chassis_stand 1", "chassis_work 1");
        // The chassis' pictures, for as long as they change every 0.04 s.
        string Play(Action act)
        {
            var shown = new List<string>();
            for (int i = 0; i < 14; i++)
            {
                act();
                string picture = Layer("chassis").Sprite.Name.Split("chassis_")[1];
                if (shown.LastOrDefault() != picture) shown.Add(picture);
                Pass(0.04f);
            }
            return string.Join(' ', shown);
        }
        void Walk() => rig.Walk(dt: 0.5f, fps: 1);
        void Rest() => rig.Idle(live: true);
        Assert.Equal("0 1 2 3 0 1 2 3", Play(Walk));
        Assert.Equal("fold_0 fold_1 fold_2 fold_3 stand_0", Play(Rest));
        Assert.Equal("fold_3 fold_2 fold_1 0 1 2 3 0 1", Play(Walk));
        Assert.Equal("work_0", Play(rig.Brace));
        Assert.Equal("stand_0", Play(Rest));
    }

    /// <summary>Eight frames take 0.8 s. Turning back halfway takes only as long as the turn has lasted.</summary>
    [Fact]
    public void ATurnTakesTimeAndCanBeTakenBack()
    {
        Dress("chassis_turn 8", "body_turn 4");
        rig.Idle(live: true);
        // As "21>": the frames of chassis and body, and the way that it faces.
        var turned = new List<string>();
        void Show(int face)
        {
            rig.Facing = face;
            rig.Idle(live: true);
            bool turns = Layer("chassis").Sprite.Name.Contains("turn");
            turned.Add(turns ? $"{Shown("chassis")}{Shown("body")}{(rig.VisFacing < 0 ? '<' : '>')}" : "-");
        }

        for (int i = 0; i < 5; i++)
        {
            Show(face: -1);
            Pass(0.1f);
        }
        Assert.Equal("00> 10> 21> 31> 42<", string.Join(' ', turned));
        turned.Clear();
        for (int i = 0; i < 6; i++)
        {
            Show(face: 1);
            Pass(0.1f);
        }
        Assert.Equal("31< 42> 52> 63> 73> -", string.Join(' ', turned));
        Assert.False(Layer("chassis").FlipX);
    }

    /// <summary>A machine that is saved in the middle of something and taken up in a new world shows the same pictures as before.</summary>
    [Theory]
    [InlineData("rests")]
    [InlineData("looks around")]
    [InlineData("folds")]
    [InlineData("turns")]
    [InlineData("puts its tool away")]
    public void ASavedMachineGoesOn(string doing)
    {
        string[] tapes = doing switch
        {
            "rests"        => ["body_idle 16"],
            "looks around" => ["head_look 4"],
            "folds"        => ["chassis_fold 5"],
            "turns"        => ["chassis_turn 5", "body_turn 5"],
            _              => ["body_work 5"],
        };
        Dress(tapes);
        (rig.RestPause, rig.Facing) = (0, 1);
        if (doing == "puts its tool away") rig.Work(1, fps: 7, Rig.Tool.Hold);
        rig.Idle(live: true);
        rig.Facing = doing == "turns" ? -1 : 1;
        for (int i = 0; i < 2; i++) Step();
        var saved = Json.Read<PoseSave>(Json.Write(rig.Capture()));
        var before = Enumerable.Range(0, 13).Select(_ => Step()).ToArray();

        foreach (string layer in (string[])["chassis", "body", "head"]) owner.Find(layer).Discard();
        App.Frame();
        WorldTime.Begin();
        rig = new(owner, material: null, order: 0) { RestPause = 0 };
        rig.Assemble(name + "head", name + "body", name + "chassis", bodyMount: new(0, 6), headMount: new(0, 12));
        rig.Restore(saved, doing == "turns" ? -1 : 1);
        Assert.Equal(before, Enumerable.Range(0, 13).Select(_ => Step()));
        Assert.True(before.Distinct().Count() > 1);

        string Step()
        {
            // A little more than a frame of a tool that goes back.
            Pass(0.145f);
            rig.Idle(live: true);
            return string.Join(' ', new[] { "chassis", "body", "head" }.Select(layer => Layer(layer).Sprite?.Name));
        }
    }

    [Fact]
    public void ANewMachineComesOutOfTheGround()
    {
        Dress();
        rig.Arrive();
        rig.Idle(live: true);
        Assert.Equal(0, Layer("chassis").Color.A);
        Assert.Equal(0, Layer("body").Bounds.Y);
        float before = -1;
        for (int i = 0; i < 6; i++)
        {
            Pass(0.1f);
            rig.Idle(live: true);
            float top = Layer("chassis").Bounds.Top;
            Assert.True(top > before);
            before = top;
            if (Layer("chassis").Color.A > 0) Assert.InRange(Layer("chassis").Bounds.Y, 0, 1);
        }
        // It has come up, and body and head still hop for 0.35 s.
        Assert.Equal(8, before, 0.01f);
        Assert.True(rig.Arriving);
        Pass(0.4f);
        rig.Idle(live: true);
        Assert.False(rig.Arriving);
        Assert.Equal(new Vector2(0, 12), rig.PartAt(HEAD));
    }

    /// <summary>A drill changes a worker's visor. A watering can changes a gardener's only if RobotLook.IsNew.</summary>
    [Theory]
    [InlineData("head_worker", "body_worker_drill", "head_worker_miner")]
    [InlineData("head_worker", "body_worker_hammer", "head_worker")]
    [InlineData("head_gardener", "body_garden_can", "head_gardener")]
    public void AHeadHasTheVisorOfItsTool(string head, string body, string visor) => Assert.Equal(visor, Rig.VisorSheet(head, body));
}
