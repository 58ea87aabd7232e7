using Stage = Tarnwel.TreeCore.Stage;

namespace Tarnwel;

// A player who is stuck in the story for some sols gets a nudge over his head: fly the rocket, or grow the tree.
public sealed partial class SecretHints
{
    /// <summary>
    /// Steps of the story that a party has done; the hints that lead there never show again. Warlord: he has arrived. Key: the
    /// titan's code is known. Tree: it has released oxygen. Spade, Can, Harvest: it was planted, watered and harvested.
    /// </summary>
    [Flags]
    public enum Done { Warlord = 1, Key = 2, Tree = 4, Spade = 8, Can = 16, Harvest = 32 }

    /// <summary>State of the story, as far as hints depend on it.</summary>
    /// <param name="Parts">Rocket parts whose production has begun, 0 to 3.</param>
    /// <param name="Ready">True while a finished rocket waits for its launch, if none has passed inspection yet.</param>
    /// <param name="NoCaves">True once all caves are destroyed.</param>
    /// <param name="Warlord">True if oxygen is released, no warlord came, and the rocket is ready or a part isn't begun.</param>
    /// <param name="Key">True if the party needs the titan's code to kill the boss.</param>
    /// <param name="Grow">True if there is a titan to fight the boss, but the tree has yet to make the air breathable.</param>
    public readonly record struct Cases(int Parts, bool Ready, bool NoCaves, bool Warlord, bool Key, bool Grow);

    /// <summary>Picture of the story's hint over the players' heads.</summary>
    HintHolo.Kind headKind;

    /// <summary>Seconds for which that hint still shows.</summary>
    float headLeft;

    /// <summary>Whether the party has already done this step of the story.</summary>
    public static bool Has(World w, Done flag) => (w.HintsDone & (int)flag) != 0;

    /// <summary>Notes the steps of the story that the party has done by now.</summary>
    void NoteDone()
    {
        void Note(Done flags, bool done) => world.HintsDone |= done ? (int)flags : 0;
        Note(Done.Warlord, world.WarlordArrived(side: -1) || world.WarlordArrived(side: 1));
        Note(Done.Key, TitanKey.Found);
        if (world.Tree.Alive() is not { } tree) return;
        Note(Done.Tree, tree.Exhaled);
        Note(Done.Spade, tree.At >= Stage.NeedDome);
        Note(Done.Can, tree.At is Stage.NeedHarvest or Stage.Harvesting or Stage.Growing);
        Note(Done.Spade | Done.Can | Done.Harvest, tree.Level >= 1);
    }

    /// <summary>Whether the whole mouth of a side's boss is in the nearest player's view.</summary>
    bool SeesBoss(int side)
    {
        // Height of a view, as a share of its width.
        const float VIEW_SHAPE = 9 / 16f;
        if (SideBosses.On(side) is not { } boss) return false;
        var (from, to, half) = (boss.SeenSpan.X, boss.SeenSpan.Y, world.SeenHalf);
        var body = world.ViewerNear((from + to) / 2);
        return body.Lives() && body.Pos.Y <= half * VIEW_SHAPE && from >= body.X - half && to <= body.X + half;
    }

    public static Cases Judge(World w)
    {
        int parts = w.RocketApproved ? RocketAssembly.PARTS : PartsUnderWay(w);
        bool ready = !w.RocketApproved && w.RocketBuild is { IsReady: true };
        bool noCaves = !w.Caves.Exists(static cave => cave.Lives() && cave.Alive);
        bool den = noCaves && World.BossDen is { Alive: true };
        bool locked = !TitanShaft.I.Lives() || TitanShaft.I.State == TitanShaft.Stage.Locked;
        return new(parts, ready, noCaves,
            Warlord: !Has(w, Done.Warlord) && w.Tree.Lives() && w.Tree.Exhaled && (ready || parts < RocketAssembly.PARTS),
            Key: den && !Has(w, Done.Key) && w.BossSeen && Biomes.Current.Shaft && locked,
            Grow: den && !Has(w, Done.Tree) && TitanField.I.Lives() && !w.Breathable);
    }

    /// <summary>How many of the rocket's three parts have been begun, finished ones included.</summary>
    static int PartsUnderWay(World w)
    {
        int Count(int part, bool started) => started || w.RocketBuild != null && w.RocketBuild.Taken(part) ? 1 : 0;
        return Count(0, w.RocketSmelter.Lives() && w.RocketSmelter.Started)
            + Count(1, w.RocketCarousel.Lives() && w.RocketCarousel.Started)
            + Count(2, w.RocketHive.Lives() && w.RocketHive.Started);
    }

    /// <summary>Updates the story's hints; returns true while one flashes over the players' heads.</summary>
    bool StepStory(float dt)
    {
        var (cases, clocks) = (Judge(world), world.HintClocks);

        // A player who has just made progress with the rocket isn't stuck.
        int stage = cases.Parts + (cases.Ready ? 1 : 0);
        if (stage != clocks.rocketStage && clocks.rocketStage >= 0) (clocks.warlordT, clocks.warlordAgain) = (0, false);
        clocks.rocketStage = stage;
        WatchShaft(cases);

        bool warlord = Due(cases.Warlord, ref clocks.warlordT, ref clocks.warlordAgain,
            Cfg.warlordSols, Cfg.warlordAgainSols, dt);
        bool key = Due(cases.Key, ref clocks.keyT, ref clocks.keyAgain, Cfg.keySols, Cfg.keyAgainSols, dt);
        if (warlord || key) (headKind, headLeft) = (HintHolo.Kind.Rocket, FlashTime);
        else if (Due(cases.Grow, ref clocks.treeT, ref clocks.treeAgain, Cfg.treeSols, Cfg.treeAgainSols, dt))
            (headKind, headLeft) = (HintHolo.Kind.Tree, FlashTime);
        headLeft = Math.Max(0, headLeft - dt);
        return headLeft > 0;
    }

    /// <summary>
    /// Counts the seconds for which a case holds; returns true when it has held for firstSols, then again after every againSols.
    /// </summary>
    static bool Due(bool holds, ref float t, ref bool again, float firstSols, float againSols, float dt)
    {
        (t, again) = holds ? (t + dt, again) : (0, false);
        if (t < Math.Max(1, Math.Max(0.01f, again ? againSols : firstSols) * World.SolLength)) return false;
        (t, again) = (0, true);
        return true;
    }
}
