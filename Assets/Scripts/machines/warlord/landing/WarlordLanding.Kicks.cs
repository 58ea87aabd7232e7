namespace Tarnwel;

// The earth and the dust that the warlord kicks up while he digs himself out.
public sealed partial class WarlordLanding
{
    /// <summary>How grains are thrown. The vectors are ranges, in pixels and seconds; G is gravity.</summary>
    /// <param name="Aside">Pixels to either side within which they start.</param>
    /// <param name="Vx">Most pixels per second at which they fly to either side.</param>
    /// <param name="Bounce">Share of its speed that a grain keeps as it bounces off the ground.</param>
    readonly record struct Toss(float Aside, float Vx, Vector2 Vy, Vector2 Life, float G, float Bounce);

    /// <summary>Number of flying particles beyond which no more are thrown.</summary>
    const int MOST_BITS = 220;

    /// <summary>Puffs of dust when the warlord pops out.</summary>
    const int POP_PUFFS = 34;

    /// <summary>STIRRED: the ground stirs before he digs himself out. The others belong to the kicks of the same names.</summary>
    static readonly Toss
        STIRRED = new( 8, 10, new(30,  60), new(0.8f, 0.8f), 300, 0.3f),
        BURST   = new( 2, 45, new(60, 150), new(0.6f, 1.1f), 360, 0.25f),
        HEAD    = new(10, 55, new(50, 130), new(0.6f, 1.2f), 360, 0.25f),
        HOP     = new(12, 10, new(30,  70), new(0.8f, 0.8f), 300, 0.3f),
        SPRAY   = new( 2, 45, new(50, 140), new(0.6f, 1.1f), 360, 0.25f),
        CRUMBS  = new(10, 50, new( 5,  35), new(1,    1),    300, 0.2f);

    /// <summary>Lets a kick happen, but never Kick.Spread: the warlord sees to that himself, by <see cref="Piles"/>.</summary>
    /// <param name="bob">Pixels by which the warlord is above the height at which he stands.</param>
    public void Kick(WarlordData.Ev e, float bob)
    {
        float foot = X + (lord.Lives() ? lord.Face : 1) * e.X;
        switch (e.Kind)
        {
            case WarlordData.Kick.Burst:
                Throw(BURST, e.N, new(foot, 1));
                smoke.Kick(foot, 0, n: 3);
                Sfx.At("warlord_leg_burst", foot);
                break;
            case WarlordData.Kick.Plant:
                smoke.Puffs(foot, 0, n: 4, spread: 3, speed: 45);
                Sfx.At("warlord_leg_plant", foot);
                break;
            case WarlordData.Kick.Head:
                Throw(HEAD, e.N, new(X, 1));
                smoke.Kick(X, 0, n: 6);
                break;
            case WarlordData.Kick.Hop: Throw(HOP, 1, new(X, 1)); break;
            case WarlordData.Kick.Spray:
                Throw(SPRAY, e.N, new(X, 1));
                smoke.Kick(X, 0, n: 4);
                break;
            case WarlordData.Kick.Blast: Pop(); break;
            case WarlordData.Kick.Land:
                smoke.Puffs(X, 0, n: 16, spread: 24, speed: 110);
                Sfx.At("warlord_land", X);
                break;
            case WarlordData.Kick.Crumbs:
                for (int i = 0; i < e.N; i++) Throw(CRUMBS, 1, new(X, WarlordData.RimY + bob + Vary(-6, 2)));
                break;
        }
    }

    /// <summary>Throws up dust as the warlord pops out of the ground.</summary>
    void Pop()
    {
        for (int i = 0; i < POP_PUFFS; i++)
            smoke.Add(at: new(X + Vary(-8, 8), Vary(0, 4)), v: new(Vary(-90, 90), Vary(10, 110)), life: Vary(1, 2),
                size: Vary(1.6f, 3), drag: 2.8f, rise: 3, jit: 30, amt: 0.6f);
        Sfx.At("warlord_pop", X);
    }

    void Throw(Toss how, int grains, Vector2 from)
    {
        for (int i = 0; i < grains && bits.Count <= MOST_BITS; i++)
        {
            Vector2 at = from + new Vector2(Vary(-how.Aside, how.Aside), 0), v = new(Vary(-how.Vx, how.Vx), Vary(how.Vy));
            bits.Add(new(Stuff.Grain, at, v, Vary(how.Life), how.G, how.Bounce, rnd.Next(DIRT.Length)));
        }
    }
}
