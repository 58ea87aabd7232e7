namespace Tarnwel;

// The burst itself: columns of blue gas shoot up and out of the crown, lean outwards and lie down on the land. All of it is
// behind the tree, which stays in sight.
public partial class Oxygen
{
    /// <summary>Pixels: size of the field in which the gas is drawn, and from one of its billows to the next.</summary>
    const int GAS_W = 1200, GAS_H = 330, BILLOWS = 36;

    /// <summary>Seconds for which the columns shoot up, and for which the tree then still blows.</summary>
    const float BLAST = 1.5f, BLOWS = 3;

    /// <summary>Number of puffs in the gas for each that is set, and the share of them that is in the blast.</summary>
    const float PUFFS_PER = 4.4f, IN_BLAST = 0.65f;

    /// <summary>Number of columns, and the angle from upright, in radians, in which the outermost rise.</summary>
    const int COLUMNS = 6;
    const float LEAN = 1.2f;

    /// <summary>
    /// Pixels per second with which a puff leaves the tree: to the side and up. DRAG slows it down, SINKS pulls it to the ground.
    /// </summary>
    const float ASIDE = 135, UP = 42, DRAG = 1, SINKS = -58;

    /// <summary>Colours of the gas, from its underside to the tops that catch the light.</summary>
    static readonly Color32[] GAS = [new(70, 136, 226), new(108, 172, 242), new(146, 202, 248), new(184, 224, 250)];

    /// <summary>Sorting order of what is in front of the tree. It lies below that of robots and heroes.</summary>
    const int FRONT = Entity.BAND_TITAN - 1;

    /// <summary>Sorting order of what is behind the tree, in front of gas and bloom.</summary>
    int BehindTree => bloomOrder + 2;

    WarlordSmoke gas;

    void MakeGas()
    {
        gas = new SceneObject("oxygen_gas", Object).Add<WarlordSmoke>();
        gas.Init(crown.X, 0, GAS_W, GAS_H, bloomOrder + 1, GAS, seed: 17, BILLOWS);
    }

    void Blow(float dt)
    {
        float age = (passed - BurstAt) * Life;
        if (age is < 0 or > BLAST + BLOWS) return;
        float all = PUFFS_PER * Math.Clamp(Maths.RoundInt(Cfg.oxyPuffs), 4, 200);
        float rate = all * (age < BLAST ? IN_BLAST / BLAST : (1 - IN_BLAST) / BLOWS);
        for (int n = Fx.Count(rate * dt); n > 0; n--)
        {
            float lean = Maths.Lerp(-LEAN, LEAN, SharedRandom.Range(0, COLUMNS) / (COLUMNS - 1f)) + Vary(-0.06f, 0.06f);
            var way = new Vector2(Maths.Sin(lean), Maths.Cos(lean));
            var speed = new Vector2(ASIDE * way.X, UP * (0.25f + way.Y)) * SpreadK * Vary(0.7f, 1);
            gas.Add(crown + new Vector2(way.X, 0.6f * way.Y) * 0.6f * crownR, speed, life: Vary(4.5f, 7),
                size: SizeK * Vary(7, 16), DRAG, SINKS, jit: 20, amt: 1);
        }
    }
}
