using Tarnwel;

namespace Game.Tests.Base;

/// <summary>A world with its tree, and hands that do the robots' work at it. Each job there takes a second at most.</summary>
public sealed class Garden : IDisposable
{
    public readonly Party Party = new("--seed=5");

    /// <summary>Grams that the players have paid at the plinth.</summary>
    public float Spent { get; private set; }

    public Garden()
    {
        Party.Frames(5);
        var cfg = GameConfig.I.tree;
        (cfg.fixTime, cfg.domeTime, cfg.workTime, cfg.plantTime, cfg.openTime, cfg.sweepTime) = (0.5f, 0.5f, 0.2f, 0.2f, 1, 0.5f);
        cfg.growTime1 = cfg.growTime2 = cfg.growTime3 = cfg.growTime4 = cfg.growTime5 = 0.3f;
    }

    public World World => Party.World;
    public TreeCore Tree => World.worldTree;
    public Plinth Plinth => Tree.Plinth;

    /// <summary>Pays what is asked, through the claw (the plinth's arm that takes energy).</summary>
    public void Pay()
    {
        Party.Frames();
        while (Plinth.Taker.CanAccept()) Spent += Plinth.Taker.Charge(0.7f);
    }

    /// <summary>Does whatever the tree waits for, until it stands at this stage.</summary>
    public void Reach(TreeCore.Stage stage)
    {
        Action[] hands =
        [
            Pay, () => Plinth.Repair(Time.Delta), () => Tree.RaiseDome(Time.Delta),
            () => Tree.Begin(Robot.Role.Planter), () => Tree.Begin(Robot.Role.Waterer), () => Tree.Begin(Robot.Role.Harvester),
        ];
        for (int i = 0; i < 30_000 && Tree.At != stage; i++) hands[i % hands.Length]();
        Assert.Equal(stage, Tree.At);
    }

    /// <summary>Sweeps up the shards of a broken dome, for just over half a second (sweepTime).</summary>
    public void Sweep()
    {
        for (int i = 0; i < 31; i++) Tree.Sweep(1 / 60f);
    }

    public void Dispose() => Party.Dispose();
}
