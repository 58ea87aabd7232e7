namespace Tarnwel;

/// <summary>A grazer that doesn't run from a player: it freezes, and passes for a twig.</summary>
public sealed class StickInsect : Grazer
{
    /// <summary>Pixels that a player must be beyond the freezing distance before the animal thinks of moving.</summary>
    const float WAKE_SLACK = 16;

    bool frozen;

    /// <summary>Seconds until a frozen animal moves again. They start again whenever a player comes too near.</summary>
    float wakeT;

    public override bool Still => frozen;

    protected override void Listen(float dt, World w)
    {
        if (SpookAtCreature(w) || !Calm)
        {
            frozen = false;
            return;
        }
        float gap = PlayerGap(w, out _), near = Math.Max(0, Cfg.stickFreeze);
        wakeT = gap > near + WAKE_SLACK ? wakeT - dt : Math.Max(0, Cfg.stickWake);
        frozen = gap < near || frozen && wakeT > 0;
    }

    protected override void Think(float dt, World w)
    {
        if (frozen) Stand(dt);
        else base.Think(dt, w);
    }
}
