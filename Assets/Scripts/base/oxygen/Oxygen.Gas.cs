namespace Tarnwel;

// The burst itself: columns of blue gas shoot up and out of the crown, lean outwards and lie down on the land. All of it is
// behind the tree, which stays in sight.
public partial class Oxygen
{
    /// <summary>Pixels: size of the field in which the gas is drawn, and from one of its billows to the next.</summary>
    const int GAS_W = 960, GAS_H = 330, BILLOWS = 27;

    /// <summary>Seconds for which the columns shoot up, and for which the tree then still blows.</summary>
    const float BLAST = 1.5f, BLOWS = 3;

    /// <summary>Number of puffs in the gas for each that is set, and the share of them that is in the blast.</summary>
    const float PUFFS_PER = 3, IN_BLAST = 0.65f;

    /// <summary>Seconds from the first puff until all gas has thinned out, and in which the last of it fades.</summary>
    const float GONE = 8.5f, FADES = 2.5f;

    /// <summary>Number of columns, and the angle from upright, in radians, in which the outermost rise.</summary>
    const int COLUMNS = 6;
    const float LEAN = 1.2f;

    /// <summary>
    /// Pixels per second with which a puff leaves the tree: to the side and up. DRAG slows it down, SINKS pulls it to the ground,
    /// and SWAY lets it stray, for each pixel of the sway that is set.
    /// </summary>
    const float ASIDE = 135, UP = 214, DRAG = 1, SINKS = -58, SWAY = 1.25f;

    /// <summary>Radians by which the whirl that is set turns the columns.</summary>
    const float WHIRL = 0.03f;

    /// <summary>Colours of the gas, from its underside to the tops that catch the light.</summary>
    static readonly Color32[] GAS = [new(70, 136, 226), new(108, 172, 242), new(146, 202, 248), new(184, 224, 250)];

    /// <summary>Sorting order of what is in front of the tree. It lies below that of robots and heroes.</summary>
    const int FRONT = Entity.BAND_TITAN - 1;

    /// <summary>Sorting order of what is behind the tree, in front of gas and bloom.</summary>
    int BehindTree => bloomOrder + 2;

    WarlordSmoke gas;

    /// <summary>Number of puffs so far. The columns take turns, so that none has gaps.</summary>
    int blown;

    void MakeGas()
    {
        gas = new SceneObject("oxygen_gas", Object).Add<WarlordSmoke>();
        gas.Init(crown.X, 0, GAS_W, GAS_H, bloomOrder + 1, GAS, seed: 17, BILLOWS);
    }

    void Blow(float dt)
    {
        float age = (passed - BurstAt) * Life;
        gas.Alpha = 1 - Ease.Smooth((age - GONE + FADES) / FADES);
        if (age is < 0 or > BLAST + BLOWS) return;
        float all = PUFFS_PER * Math.Clamp(Maths.RoundInt(Cfg.oxyPuffs), 4, 200);
        float rate = all * (age < BLAST ? IN_BLAST / BLAST : (1 - IN_BLAST) / BLOWS);
        for (int n = Fx.Count(rate * dt); n > 0; n--)
        {
            float lean = Maths.Lerp(-LEAN, LEAN, blown++ % COLUMNS / (COLUMNS - 1f)) + WHIRL * Cfg.oxySpin + Vary(-0.06f, 0.06f);
            var way = new Vector2(Maths.Sin(lean), Maths.Cos(lean));
            var speed = new Vector2(ASIDE * SpreadK * way.X, UP * RiseK * (0.25f + way.Y)) * Vary(0.75f, 1);
            gas.Add(crown + new Vector2(way.X, 0.6f * way.Y) * 0.6f * crownR, speed, life: Math.Min(Vary(4.5f, 7), GONE - age),
                size: SizeK * Vary(7, 16), DRAG, SINKS, jit: SWAY * WaveK, amt: 1);
        }
    }
}
