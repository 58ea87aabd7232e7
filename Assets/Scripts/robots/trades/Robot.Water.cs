namespace Tarnwel;

// The waterer's jet and the planter's rays, which go down to the soil.
public partial class Robot
{
    const float SPRAY_GAP = 0.13f, SPRAY_STRENGTH = 0.9f;
    const int JET_DROPS = 7;
    const float JET_SPEED = 1.6f;

    /// <summary>The planter digs for a moment before its rays come, from the tip of the spade.</summary>
    const float SOW_GAP = 0.07f, SOW_DELAY = 0.5f;
    static readonly Vector2 SPADE_TIP = new(44, 1);

    float sprayT, sowT;

    /// <summary>The soil under its feet, which is the plinth's deck when it is up there.</summary>
    float SoilY => Pos.Y + rig.Raise.Y;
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
        w.WaterSpray(new(WaterTargetX(w), SoilY), facing, SPRAY_STRENGTH, Band + 9);
    }

    void WaterJet(World w)
    {
        if (P is not { } p) return;
        var spout = NewBody ? ToolPoint() : Pos + new Vector2(SPOUT.X * facing, rig.Raise.Y + chassis.Mount + SPOUT.Y);
        var target = new Vector2(WaterTargetX(w), SoilY);
        float bow = Math.Max(5, 0.3f * Math.Abs(target.X - spout.X));
        for (int i = 0; i < JET_DROPS; i++)
        {
            float c = Maths.Repeat((float)i / JET_DROPS + WorldTime.Now * JET_SPEED, 1);
            var at = spout + (target - spout) * c + new Vector2(0, (1 - 0.4f * c) * bow * Maths.Sin(Maths.PI * c));
            p.Rect(Maths.Round(at), Vector2.One, i % 3 == 0 ? Spray.WATER_LIT : Spray.WATER, Band + 9);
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
        w.SowRay(new(x, SoilY + SPADE_TIP.Y), SoilY, Band + 9);
    }
}
