namespace Tarnwel;

// The waterer's jet and the planter's rays, which go down to the soil.
public partial class Robot
{
    /// <summary>Seconds between two splashes where the jet ends.</summary>
    const float SPRAY_GAP = 0.13f;

    /// <summary>Strength of a splash, 0 to 1.</summary>
    const float SPRAY_STRENGTH = 0.9f;

    /// <summary>Drops of the jet at a time.</summary>
    const int JET_DROPS = 7;

    /// <summary>How often per second a drop runs down the whole jet.</summary>
    const float JET_SPEED = 1.6f;

    /// <summary>Seconds between two rays.</summary>
    const float SOW_GAP = 0.07f;

    /// <summary>Seconds of planting (see chore) before the first ray comes.</summary>
    const float SOW_DELAY = 0.5f;

    /// <summary>Tip of the planter's spade, from which the rays come, in pixels from its feet.</summary>
    static readonly Vector2 SPADE_TIP = new(44, 1);

    /// <summary>Seconds until the next splash, and until the next ray.</summary>
    float sprayT, sowT;

    /// <summary>Height of the soil under the robot's feet: the ground, or the plinth's deck.</summary>
    float SoilY => Pos.Y + rig.Raise.Y;

    /// <summary>Whether a gardener walks to the door of the tree's dome or is inside: its water and its rays then go to the tree.</summary>
    bool AtTree => visit is Visit.ToDoor or Visit.Inside;

    float WaterTargetX(World w)
    {
        if (AtTree && w.Tree.Alive() is { } tree) return tree.X;
        return PouringWeed ? weedDuty.RootX : X + SPOUT.X * facing;
    }

    void WaterSpray(float dt, World w)
    {
        sprayT -= dt;
        if (sprayT > 0) return;
        sprayT = SPRAY_GAP * SharedRandom.Range(0.8f, 1.25f);
        w.WaterSpray(new(WaterTargetX(w), SoilY), facing, SPRAY_STRENGTH, Band + L_LIGHT);
    }

    void WaterJet(World w)
    {
        if (P is not { } p) return;
        var seat = SPOUT + bodyJoint;
        var spout = BodyRedrawn ? ToolPoint() : Pos + new Vector2(seat.X * facing, seat.Y + rig.Raise.Y);
        var target = new Vector2(WaterTargetX(w), SoilY);
        float arc = Math.Max(5, 0.3f * Math.Abs(target.X - spout.X));
        for (int i = 0; i < JET_DROPS; i++)
        {
            float flown = Maths.Repeat((float)i / JET_DROPS + WorldTime.Now * JET_SPEED, 1);
            var at = spout + (target - spout) * flown + new Vector2(0, (1 - 0.4f * flown) * arc * Maths.Sin(Maths.PI * flown));
            p.Rect(Maths.Round(at), Vector2.One, i % 3 == 0 ? Spray.WATER_LIT : Spray.WATER, Band + L_LIGHT);
        }
    }

    void SowRays(float dt, World w)
    {
        if (chore < SOW_DELAY || seeding) return;
        Sfx.Hold(this, "sow_dig", X);
        sowT -= dt;
        if (sowT > 0) return;
        sowT = SOW_GAP * SharedRandom.Range(0.75f, 1.3f);
        float x = AtTree && w.Tree.Alive() is { } tree ? tree.X : X + SPADE_TIP.X * facing;
        w.SowRay(new(x, SoilY + SPADE_TIP.Y), SoilY, Band + L_LIGHT);
    }
}
