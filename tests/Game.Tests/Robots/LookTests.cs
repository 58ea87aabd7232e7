using Tarnwel;

namespace Game.Tests.Robots;

/// <summary>
/// Robots are drawn from sheets that some of them lack, and in the look that a machine's player has chosen. None of that may
/// reach into play: the same party is played with pictures that differ as much as they can.
/// </summary>
public class LookTests
{
    /// <summary>Ticks from one look at the world to the next.</summary>
    const int LOOK_EVERY = 10;

    static readonly string[] BODY_TAPES = ["_idle", "_turn", "_work", "_spin", "_slosh", "_loop", "_loop_walk", "_stow"];
    static readonly string[] CHASSIS_TAPES = ["_idle", "_turn", "_work", "_fold", "_stand", "_flame", "_flame_work"];
    static readonly string[] HEADS = ["head_worker", "head_worker_miner", "head_worker_repair", "head_soldier", "head_gardener"];

    static readonly Dictionary<string, (string Keys, int Seconds, Action<World> Begin)> LIVES = new()
    {
        ["dig and build"] = ("--crew --walls --peace", 120, Order),
        ["plant a tree"]  = ("--crew --peace --calm", 100, WantPlanter),
        ["tend the tree"] = ("--crew --peace --calm", 130, WantCare),
        ["fight"]         = ("--crew --walls --night --day=6", 60, Arm),
        ["desert raid"]   = ("--biome=desert --crew --night --day=8", 60, Arm),
        ["siege"]         = ("--warlord=siege", 40, static _ => { }),
    };

    public static TheoryData<string> Lives => [.. LIVES.Keys];

    [Theory]
    [MemberData(nameof(Lives))]
    public void WhateverIsDrawnOfRobotsTheWorldIsTheSame(string life)
    {
        var plain = Play(life, tapes: false, isNew: false);
        foreach (bool isNew in (bool[])[false, true])
        {
            var drawn = Play(life, tapes: true, isNew);
            for (int i = 0; i < plain.Count; i++) Assert.Equal(plain[i], drawn[i]);
        }
    }

    [Theory]
    [InlineData(null, false)]
    [InlineData("new\n", true)]
    [InlineData("old", false)]
    public void TheLookThatShipsIsInASmallFile(string text, bool isNew)
    {
        if (text != null) SafeFile.Write(GameConfig.Pick("robot_look.txt"), text);
        Assert.Equal(isNew, RobotLook.IsNew);
    }

    /// <summary>The lamp shines only while a robot is called, so its glass must be dark, and where the game lights it.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void ARobotsHeadHasADarkLampWhereTheGameLightsIt(bool isNew)
    {
        App.Begin(["-batchmode"]);
        RobotLook.Set(isNew);
        foreach (var head in RobotParts.Heads.Where(head => head.HasLamp))
            foreach (var body in head.Bodies)
            {
                var picture = Tex.One(RobotLook.Sheet(Rig.VisorSheet(head.Sheet, body.Sheet)));
                var at = picture.PivotPixels + UnitFit.Fit(head.Sheet, "lamp", "", body.Sheet, head.Lamp);
                foreach (var (x, y) in ((int, int)[])[(0, 0), (1, 0), (0, -1), (1, -2)])
                {
                    var glass = picture.Texture[(int)(picture.Rect.X + at.X) + x, (int)(picture.Rect.Y + at.Y) + y];
                    Assert.True(glass is { A: 255, R: < 100, G: < 100 }, $"{picture.Name} at {x}, {y}: {glass}");
                }
            }
        App.End();
    }

    static List<string> Play(string life, bool tapes, bool isNew)
    {
        Paint(tapes);
        RobotLook.Set(isNew);
        var (keys, seconds, begin) = LIVES[life];
        using var party = new Party(["--seed=5", .. keys.Split(' ')]);
        party.Frames(5);
        begin(party.World);
        var seen = new List<string>();
        for (int tick = 0; tick < seconds * 60; tick++)
        {
            party.Frames();
            if (tick % LOOK_EVERY == 0) seen.Add(party.Picture());
        }
        return seen;
    }

    /// <summary>Pays for walls and for iron, and closes the way with a pile that a builder has to melt.</summary>
    static void Order(World w)
    {
        foreach (var wall in w.Walls.Where(wall => wall.Slot == 0)) wall.Charge(99);
        foreach (var heap in IronPile.All.OrderBy(heap => Math.Abs(heap.X)).Take(2))
        {
            heap.PlantBeacon();
            heap.Charge(99);
        }
        var outer = w.Walls.Find(wall => wall.Side == 1);
        Blockade.Create(w.Stage, outer.Side, outer.X + World.PILE_AT);
    }

    static void WantPlanter(World w)
    {
        GameConfig.I.tree.fixTime = 4;
        w.worldTree.Plinth.Charge(99);
    }

    static void WantCare(World w)
    {
        var cfg = GameConfig.I.tree;
        (cfg.thirstTime, cfg.waitWaterAt, cfg.growTime3) = (10, 0.1f, 30);
        w.worldTree.Showcase(level: 2);
    }

    /// <summary>Puts a gunner with each weapon on each chassis behind the walls.</summary>
    static void Arm(World w)
    {
        var head = RobotParts.SoldierHead;
        float x = 400;
        foreach (var body in head.Bodies)
            foreach (var chassis in head.Chassis)
                w.SpawnUnit(Maths.Side(x = -x), x, head, body, chassis);
    }

    /// <summary>Gives robots all tapes and a second look, in one picture that is far too large; or takes all of them away.</summary>
    static void Paint(bool tapes)
    {
        foreach (string sheet in RobotParts.Heads.SelectMany(head => head.Bodies.Concat(head.Chassis)).Select(part => part.Sheet))
            foreach (string look in new[] { sheet, sheet + RobotLook.SUFFIX })
            {
                if (look != sheet) Put(look, 7);
                foreach (string tape in sheet.StartsWith("body") ? BODY_TAPES : CHASSIS_TAPES) Put(look + tape, 20);
            }
        foreach (string head in HEADS)
        {
            Put(head + RobotLook.SUFFIX, 1);
            Put(head + "_look", 4);
        }

        void Put(string sheet, int frames) =>
            Tex.cache[sheet] = tapes ? [.. Enumerable.Repeat(Tex.One("hq"), frames)] : null;
    }
}
