namespace Tarnwel;

// The sand that buries the ruin, what grows over it, and later the moss. Repairmen dig the ruin out first, and then weld it.
public partial class Plinth
{
    /// <summary>Seconds until the moss is full grown, when a launch key asks to see it.</summary>
    const float MOSS_DEMO = 20;

    SpriteRenderer sandSr, overSr, mossSr;
    Sprite[] sandF, overF, mossF;

    /// <summary>The picture of the overgrowth that was shown last, −1 for none yet.</summary>
    int overShown = -1;

    /// <summary>How far the ruin is dug out, 0 to 1. What a thief has ruined isn't buried.</summary>
    public float Dig => Razed ? 1 : Maths.Clamp01(Fixed / Math.Max(Cfg.sandShare, 0.01f));

    /// <summary>How far the machine is welded, 0 to 1. Welding follows the digging.</summary>
    public float Mend
    {
        get
        {
            if (Razed || Ready) return Fixed;
            float digging = Math.Clamp(Cfg.sandShare, 0.01f, 0.9f);
            return Maths.Clamp01((Fixed - digging) / (1 - digging));
        }
    }

    void MakeDressing()
    {
        sandF = Tex.Frames(Biomes.Current.Tinted("plinth_sand"));
        overF = Tex.Maybe("plinth_overgrowth") ?? [];
        mossF = Tex.Maybe("plinth_moss") ?? [];
        sandSr = Object.AddSprite("sand", Pallor.Thawing, Band + 7);
        overSr = Object.AddSprite("overgrowth", World.LitMaterial, Band + 5);
        mossSr = Object.AddSprite("moss", GrassDry.Material, Band + 5);
        debrisSr = Object.AddSprite("debris", World.LitMaterial, Band + 6);
    }

    /// <summary>Lets the overgrowth and the loose bits be shown as they are now, without anything falling off.</summary>
    void DressAnew()
    {
        overShown = -1;
        crumbs = null;
        leaves.Clear();
    }

    void Dress(float dt)
    {
        DrawLeaves(dt);
        TumbleDebris(dt);
        ShowMoss(World.I.Alive());
    }

    void ShowSand()
    {
        sandSr.Enabled = !Razed && Dig < 1 && sandF.Length > 0;
        if (sandSr.Enabled) sandSr.Sprite = sandF[FrameOf(Dig, sandF.Length)];
    }

    void ShowOvergrowth()
    {
        if (overF.Length == 0) return;
        int now = FrameOf(Dig, overF.Length);
        overSr.Enabled = now < overF.Length - 1 && Dig < 1;
        overSr.Sprite = overF[now];
        if (Razed) leaves.Clear();
        else if (overShown >= 0 && overShown < now) Shed(overF[overShown], overF[now]);
        overShown = now;
    }

    void ShowMoss(World world)
    {
        mossSr.Enabled = false;
        if (mossF.Length == 0 || !Ready || world == null) return;
        float grown = MossDemo ? WorldTime.Now / MOSS_DEMO : world.oxyRun / Math.Max(1, Cfg.mossSols * World.SolLength);
        int frame = (int)(Maths.Clamp01(grown) * (mossF.Length - 1) + 0.0001f);
        mossSr.Enabled = frame > 0;
        mossSr.Sprite = mossF[frame];
    }
}
