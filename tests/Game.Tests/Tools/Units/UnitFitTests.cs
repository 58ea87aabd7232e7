using Tarnwel;

namespace Game.Tests.Tools.Units;

public class UnitFitTests
{
    /// <summary>Joints, which the code places at (0, 19), (0, 15), (0, 0) and (−2, 17).</summary>
    const string BODY = "head_worker/body/chassis_biped+body_worker_drill";
    const string HEAD = "head_worker/head/chassis_biped+body_worker_drill";
    const string LIFT = "head_worker/lift/chassis_biped+body_worker_drill";
    const string LAMP = "head_worker/lamp/*+head_worker_miner";

    static string Row(string key, float codeX, float codeY, float x, float y) =>
        FormattableString.Invariant($$"""{"key":"{{key}}","codeX":{{codeX}},"codeY":{{codeY}},"x":{{x}},"y":{{y}}}""");

    static void Write(params string[] rows) => SafeFile.Write(UnitFit.FilePath, $$"""{"joints":[{{string.Join(',', rows)}}]}""");

    static Vector2 Now(string key) => UnitFit.Joints.Single(joint => joint.Key == key).Value;

    /// <summary>If several old rows turn into one of today's keys, the one whose key is closest to it is used.</summary>
    [Fact]
    public void AnEditHoldsWhileTheProgramHasTheValueThatItWasMadeUpon()
    {
        Write(
            Row("head_worker/lamp/chassis_worker_hover+body_worker_drill", -2, 17, 1, 1),
            Row("head_worker/lamp/chassis_biped+body_worker_drill", -2, 17, 2, 2),
            Row("head_worker/lamp/chassis_hexapod+body_worker_drill", -2, 17, 3, 3),
            Row("", 0, 0, 5, 5),
            Row(BODY, 0, 19, 3, 21),
            Row(HEAD, 0, 99, 7, 7),
            Row(LIFT, 0, 0, 9, -2),
            Row("head_unknown/body/a+b", 1, 2, 3, 4));
        Assert.Equal(new(3, 21), Now(BODY));
        Assert.Equal(new(0, 15), Now(HEAD));
        Assert.Equal(new(2, 2), Now(LAMP));
        // A lift is a height only.
        Assert.Equal(new(0, -2), Now(LIFT));
        // Taken are the body, the lift and the lamp, whose three rows count as one. The head is dropped, since the program has
        // another value for it than the file says. The unknown unit has a row, too.
        Assert.Equal((3, 1, 5), (UnitFit.Taken, UnitFit.Dropped, UnitFit.Rows));

        UnitFit.Find(BODY).Reset();
        UnitFit.Find(HEAD).Nudge(1, 0);
        UnitFit.Save();
        var kept = Json.Read<UnitFit.Book>(File.ReadAllText(UnitFit.FilePath)).joints;
        Assert.Equal([HEAD, LIFT, LAMP, "head_unknown/body/a+b"], kept.Select(row => row.key));
        Assert.Equal((0, 15, 1, 15), (kept[0].codeX, kept[0].codeY, kept[0].x, kept[0].y));
        Assert.False(UnitFit.Fresh);
    }

    [Fact]
    public void WhatASecondCopyOfTheGameSavesOutlivesTheFirstCopysNextSave()
    {
        Write(Row(BODY, 0, 19, 3, 21));
        UnitFit.Apply();
        // The second copy takes the body's edit back, and moves the head.
        Write(Row(HEAD, 0, 15, 1, 15));
        UnitFit.Find(LIFT).Nudge(0, 1);
        UnitFit.Save();
        Assert.Equal([HEAD, LIFT], Json.Read<UnitFit.Book>(File.ReadAllText(UnitFit.FilePath)).joints.Select(row => row.key));
    }

    [Fact]
    public void AFileThatCannotBeReadIsSetAsideBeforeANewOneIsWritten()
    {
        const string TORN = """{"joints":[{"key":"head_wor""";
        SafeFile.Write(UnitFit.FilePath, TORN);
        using (var watch = new ErrorWatch())
        {
            Assert.Equal(new(0, 19), Now(BODY));
            Assert.Contains("не прочитать", Assert.Single(watch.Take()));
        }
        UnitFit.Find(BODY).Nudge(0, 1);
        UnitFit.Save();
        Assert.Equal(TORN, File.ReadAllText(UnitFit.FilePath + ".broken"));
        Assert.Equal(20, Json.Read<UnitFit.Book>(File.ReadAllText(UnitFit.FilePath)).joints.Single().y);
    }

    /// <param name="source">Text of the source file with the table; null if there is no file.</param>
    /// <param name="trouble">What is said when the edit can't be written there; empty if it can.</param>
    [Theory]
    [InlineData("Dictionary<string, Vector2> All = new() /* here */ { { \"old\", { } } }; rest }", "")]
    [InlineData("Dictionary<string, Vector2> All = new() { { \"old\", 1 ", "таблица в PartsBaked не закрыта")]
    [InlineData("Dictionary<string, Vector2> All = null;", "в PartsBaked не нашлось таблицы")]
    [InlineData("class PartsBaked { }", "в PartsBaked не нашлось таблицы")]
    [InlineData(null, "не найден PartsBaked")]
    public void EditsAreBakedIntoTheSource(string source, string trouble)
    {
        if (source != null) SafeFile.Write(UnitFit.BakedPath, source);
        Write(Row(HEAD, 0, 15, -1, 12));
        bool baked = UnitFit.BakeToSource(out int done, out string said);
        Assert.Equal((trouble == "", trouble == "" ? 1 : 0, trouble), (baked, done, said));
        Assert.Equal(baked, !UnitFit.Changed);
        Assert.Equal(baked, File.Exists(UnitFit.BakedPath + ".bak"));
        if (source == null) return;
        if (!baked) Assert.Equal(source, File.ReadAllText(UnitFit.BakedPath));
        else
        {
            string[] lines = File.ReadAllLines(UnitFit.BakedPath);
            Assert.Equal("Dictionary<string, Vector2> All = new() /* here */ {", lines[0]);
            Assert.Equal("    }; rest }", lines[^1]);
            Assert.Contains($"        {{ \"{HEAD}\", new Vector2(-1f, 12f) }},", lines);
            Assert.Contains("        { \"robot/lookstep\", new Vector2(0f, 0.15f) },", lines);   // from the program's own table
        }
    }

    /// <summary>The running program's own table doesn't know what was baked since its start.</summary>
    [Fact]
    public void ASecondBakeKeepsTheFirst()
    {
        SafeFile.Write(UnitFit.BakedPath, "Dictionary<string, Vector2> All = new() { };");
        UnitFit.Apply();
        foreach (string key in (string[])[HEAD, BODY])
        {
            UnitFit.Find(key).Nudge(1, 0);
            Assert.True(UnitFit.BakeToSource(out int done, out _));
            Assert.Equal(1, done);
        }
        string source = File.ReadAllText(UnitFit.BakedPath);
        Assert.Contains($"\"{HEAD}\", new Vector2(1f, 15f)", source);
        Assert.Contains($"\"{BODY}\", new Vector2(1f, 19f)", source);
    }

    /// <summary>An edit from before an earlier bake still lies in the file. It changed the very value that is baked now.</summary>
    [Fact]
    public void AnOldEditDoesNotReturnAfterABake()
    {
        SafeFile.Write(UnitFit.BakedPath, "Dictionary<string, Vector2> All = new() { };");
        Write(Row(HEAD, 0, 16, 0, 20));
        UnitFit.Apply();
        UnitFit.Find(HEAD).Nudge(0, 1);
        Assert.True(UnitFit.BakeToSource(out _, out _));
        Assert.Equal(16, UnitFit.Find(HEAD).Code.Y);
        Assert.NotEqual(16, UnitFit.Read()[HEAD].codeY);
    }

    /// <summary>In the new look a gardener's head is another picture for each tool.</summary>
    [Fact]
    public void LampsCanBeMovedInBothLooks()
    {
        var kit = UnitFit.Kits.Single(kit => kit.Title == "Садовник");
        foreach (bool isNew in (bool[])[false, true, false])
        {
            RobotLook.Set(isNew);
            var place = kit.Make().LampMount;
            kit.Make().LampJoint.Nudge(1, 0);
            Assert.Equal(place + new Vector2(1, 0), kit.Make().LampMount);
        }
    }

    /// <summary>Also when the look is chosen after the joints were made.</summary>
    [Fact]
    public void EveryFrameOfTheNewLookHasItsJoint()
    {
        var kit = UnitFit.Kits.Single(kit => kit.Title == "Рабочий");
        RobotLook.Set(true);
        var unit = kit.Make();
        Assert.All([.. unit.TurnAxisJoints, .. unit.BodyTurnJoints, .. unit.LookJoints[1..]], Assert.NotNull);
    }

    [Fact]
    public void TheCheckFindsNoFaultWithOurOwnSheets()
    {
        using var party = new Party("--fitcheck");
        var told = party.Said.FindAll(line => line.StartsWith("fitcheck"));
        Assert.Contains(told, line => line.StartsWith("fitcheck Рабочий/Колёса/Ремонтник | ход chassis_worker_wheels 44x22"));
        // An arrow points at an edit or a fault.
        Assert.DoesNotContain(told, line => line.Contains('←') || line.Contains("нет листа"));
    }

    /// <summary>
    /// A guest's robots are put together like the host's; at home he has his own values again, and his file is as it was.
    /// </summary>
    [Fact]
    public void AGuestHasTheHostsFits()
    {
        Write(Row(BODY, 0, 19, 0, 25));
        using var wire = new Net.Wire(hosts: false);
        Assert.Equal(new(0, 25), Now(BODY));
        var save = Json.Read<SaveData>(World.I.NetSave());
        save.world.unitFits = [new() { key = HEAD, codeY = 15, x = 4, y = 11 }];
        wire.SendParty(new SharedParty(Cheats: 0, GameConfig.StoreJson(), Json.Write(save)).Pack(), id: 1);
        wire.GoOn();
        wire.Play(10);
        Assert.Equal((new Vector2(0, 19), new Vector2(4, 11)), (Now(BODY), Now(HEAD)));
        Assert.Equal(HEAD, Json.Read<SaveData>(World.I.NetSave()).world.unitFits.Single().key);

        World.I.Menu.Open();
        Assert.True(World.I.SettingsOpen);
        World.I.Menu.Close();
        Assert.Equal((new Vector2(0, 19), new Vector2(4, 11)), (Now(BODY), Now(HEAD)));

        UnitFit.Save();
        Lockstep.Stop();
        Assert.Equal((new Vector2(0, 25), new Vector2(0, 15)), (Now(BODY), Now(HEAD)));
        Assert.Equal(25, Json.Read<UnitFit.Book>(File.ReadAllText(UnitFit.FilePath)).joints.Single().y);
    }

    /// <summary>
    /// The other machine's world wouldn't hear of an edit: the two would part, and a second one would end the game for two. What
    /// isn't saved when it begins ends there.
    /// </summary>
    [Fact]
    public void NoPartMovesWhileTwoPlayOverTheNetwork()
    {
        using var wire = new Net.Wire(hosts: true);
        var head = UnitFit.Find(HEAD);
        World.I.Menu.OpenForge();
        var home = head.Value;
        head.Nudge(0, 1);
        Assert.NotEqual(home, head.Value);
        while (Lockstep.Stage != Lockstep.Phase.Running)
            if (Lockstep.Stage == Lockstep.Phase.Reloading) wire.Frame();
            else wire.GoOn();
        World.I.Menu.OpenForge();
        head.Nudge(0, 1);
        Assert.Equal(home, head.Value);
        Lockstep.Stop();
        head.Nudge(0, 1);
        Assert.NotEqual(home, head.Value);
    }

    [Fact]
    public void ACreatureWithoutHitPointsCanBeKilled()
    {
        using var party = new Party("--seed=5", "--peace");
        UnitFit.Body(BeastParts.SandFleas).Set(default);
        var fleas = party.World.Hatch(BeastParts.SandFleas.Make(), side: 1);
        party.Seconds(1);
        fleas.Slay();
        party.Seconds(1);
        Assert.False(fleas.Lives());
    }
}
