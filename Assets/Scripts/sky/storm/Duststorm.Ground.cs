/*
 * Puffs, Devils and Tumblers each turn the wind and dust of the moment into a wanted number, fill
 * free slots of a fixed array up to it, then move what is there and draw it through Show.
 * Whirlwinds also claim slots among the puffs through PuffAt, for the dust at their start and end.
 * Places are measured against frames, so that must hold the current views before any of the three
 * runs.
 */
namespace Tarnwel;

// What rolls along the ground in the wind: low clouds of dust, small whirlwinds, tumbleweeds.
public partial class Duststorm
{
    /// <summary>
    /// Show moves orders from FRONT_FROM (7200) up to the front layer, which takes in ORDER_ROLLS
    /// but not ORDER_DEVIL.
    /// </summary>
    const int ORDER_DEVIL = 319, ORDER_ROLLS = 7201;
    const float DEVIL_GROW = 2, DEVIL_HIGH = 36;

    struct Puff
    {
        public float X, Speed, Phase, Shown;
        public int View, Dir, Order;
    }

    struct Devil
    {
        /// <summary>
        /// Life above 0 marks the slot as taken, so a default value is a free slot.
        /// </summary>
        public float X, Speed, Age, Life, Phase, Fps, Sway, Emit;
        public int View, Dir;
    }

    struct Tumbler
    {
        public bool Busy;
        public float X, Speed, Phase;
        public int View, Dir, Order;
    }

    /// <summary>
    /// These are structs, so loops must take them by ref; a plain copy would lose its changes.
    /// </summary>
    readonly Puff[] puffs = new Puff[7];
    readonly Devil[] devils = new Devil[2];
    readonly Tumbler[] tumblers = new Tumbler[4];
    Sprite[] puffArt, devilArt, tumblerArt;
    float devilWait, tumblerWait;

    /// <summary>
    /// Draws anew at each read, so the result is kept in Order; otherwise a thing would jump
    /// between front and back.
    /// </summary>
    static int EitherSide => SharedRandom.Value < 0.5f ? ORDER_FRONT : ORDER_ROLLS;

    void Puffs(float wind, float dust, float dt)
    {
        float aw = Math.Abs(wind);
        int way = Maths.Side(wind);
        // The stronger of the two shares counts: dust 0.58 gives 0.4 and wind 0.9 gives 0.75, so 7
        // * 0.75 = 5.25 makes 5 puffs. Just above a threshold the product rounds to 0, hence the
        // minimum of 1.
        int wanted = aw <= 0.6f && dust <= 0.3f ? 0 : Math.Max(1, Maths.RoundInt(7 * Maths.Clamp01(Math.Max((dust - 0.3f) / 0.7f, (aw - 0.6f) / 0.4f))));
        for (int i = 0; i < puffs.Length; i++)
        {
            ref var puff = ref puffs[i];
            if (puff.Shown <= 0 && i < wanted)
            {
                int view = PickView();
                puff = new() { View = view, X = AnyX(view, 60), Dir = way, Speed = SharedRandom.Range(50f, 90f), Phase = SharedRandom.Range(0f, 6f), Order = EitherSide };
            }
            if (!Fades(ref puff.Shown, i < wanted, 1.5f, dt)) continue;
            // In a near calm the old direction stays, so that a tiny change of sign does not turn
            // the puff around.
            if (aw > 0.05f) puff.Dir = way;
            puff.Phase += 12 * dt;
            puff.X += puff.Speed * puff.Dir * dt;
            var view0 = frames[puff.View = Anchor(puff.View)];
            if ((puff.X - view0.X) * puff.Dir > view0.Z + 60) puff.X = view0.X - (view0.Z + 60 + SharedRandom.Range(0f, 120f)) * puff.Dir;
            Show(Picture(puffArt, puff.Phase), new(puff.X, 0), puff.Order, sheet.WithAlpha((0.6f + 0.4f * Math.Max(dust, aw)) * puff.Shown), puff.Dir < 0);
        }
    }

    /// <summary>Dust where a whirlwind rises or dies.</summary>
    void PuffAt(float x, int dir)
    {
        foreach (ref var puff in puffs.AsSpan())
        {
            if (puff.Shown > 0) continue;
            // Shown above 0 claims the slot at once. From then on Puffs treats it like its own,
            // and the slot's index decides whether it stays or fades. With no free slot there is
            // no dust.
            puff = new() { X = x, Dir = dir, Speed = SharedRandom.Range(40f, 70f), View = PickView(), Phase = SharedRandom.Range(0f, 6f), Order = ORDER_FRONT, Shown = 0.5f };
            return;
        }
    }

    void Devils(float wind, float dust, float dt)
    {
        bool light = dust is >= 0.15f and <= 0.6f;
        // Light dust takes precedence over wind: dust 0.2 wants one even in a gale, dust 0.5 wants
        // two.
        int wanted = light ? dust > 0.35f ? 2 : 1 : Math.Abs(wind) > 0.7f ? 1 : 0, dir = Maths.Side(wind), busy = 0;
        foreach (ref var devil in devils.AsSpan())
            if (devil.Life > 0) busy++;
        if (wanted > 0) devilWait -= dt;
        bool comes = busy < wanted && devilWait <= 0;
        foreach (ref var devil in devils.AsSpan())
        {
            if (comes && devil.Life <= 0)
            {
                comes = false;
                devilWait = light ? SharedRandom.Range(4f, 12f) : SharedRandom.Range(25f, 60f);
                int view = PickView();
                devil = new()
                {
                    View = view, X = AnyX(view, 0), Dir = dir, Life = SharedRandom.Range(10f, 22f), Speed = SharedRandom.Range(30f, 70f),
                    Phase = SharedRandom.Range(0f, 8f), Fps = 12 + 8 * Maths.Clamp01(dust / 0.6f), Sway = SharedRandom.Range(0f, 6.28f),
                };
                PuffAt(devil.X, dir);
            }
            if (devil.Life > 0) Whirl(ref devil, dt);
        }
    }

    void Whirl(ref Devil devil, float dt)
    {
        devil.Age += dt;
        devil.Phase += devil.Fps * dt;
        // The factor swings between 0.4 and 1, so a whirlwind slows but never turns back; Sway
        // sets each one at its own point of the wave.
        devil.X += devil.Speed * (0.7f + 0.3f * Maths.Sin(0.5f * WorldTime.Now + devil.Sway)) * devil.Dir * dt;
        var view = frames[devil.View = Anchor(devil.View)];
        bool over = devil.Age >= devil.Life;
        if (over) PuffAt(devil.X, devil.Dir);
        if (over || Math.Abs(devil.X - view.X) > view.Z + 200)
        {
            devil.Life = 0;
            return;
        }
        // Rises over the first two seconds and falls over the last two: with Life 10, both Age 1
        // and Age 9 give 0.5 before smoothing.
        float strong = Ease.Smooth(Math.Min(devil.Age, devil.Life - devil.Age) / DEVIL_GROW);
        devil.Emit -= dt;
        if (strong > 0.4f && devil.Emit <= 0)
        {
            devil.Emit = 0.14f;
            Motes.Emit(new(devil.X + SharedRandom.Range(-7f, 7f), SharedRandom.Range(0f, 4f)), new(SharedRandom.Range(4f, 22f) * devil.Dir, SharedRandom.Range(18f, 52f)),
                SharedRandom.Range(0.7f, 1.3f), grit, 1, accel: new(0, -12), drag: 0.5f, order: ORDER_DEVIL);
        }
        // Rounding in pixels before dividing keeps the drawn height whole: strong 0.5 gives 21.24,
        // so 21 / 36.
        float high = Math.Max(Maths.Round(DEVIL_HIGH * (0.18f + 0.82f * strong)), 4) / DEVIL_HIGH;
        Show(Picture(devilArt, devil.Phase), new(devil.X, 0), ORDER_DEVIL, sheet.WithAlpha(0.9f * strong), devil.Dir < 0, high);
    }

    void Tumblers(float wind, float dust, float dt)
    {
        float aw = Math.Abs(wind);
        int wanted = aw <= 0.45f ? 0 : dust > 0.5f ? 3 : 1, way = Maths.Side(wind), busy = 0;
        foreach (ref var tumbler in tumblers.AsSpan())
            if (tumbler.Busy) busy++;
        if (wanted > 0) tumblerWait -= dt;
        bool comes = busy < wanted && tumblerWait <= 0;
        foreach (ref var tumbler in tumblers.AsSpan())
        {
            if (comes && !tumbler.Busy)
            {
                comes = false;
                tumblerWait = SharedRandom.Range(6f, 18f) / (dust > 0.5f ? 3 : 1);
                int from = PickView();
                // Starts out of sight upwind, at most 140 pixels out, which is inside the limit of
                // 160 below even if the wind turns at once.
                float x = frames[from].X - (frames[from].Z + SharedRandom.Range(20f, 140f)) * way;
                tumbler = new() { Busy = true, Dir = way, Speed = SharedRandom.Range(40f, 70f), View = from, X = x, Phase = SharedRandom.Range(0f, 8f), Order = EitherSide };
            }
            if (!tumbler.Busy) continue;
            if (aw > 0.05f) tumbler.Dir = way;
            tumbler.X += tumbler.Speed * aw * tumbler.Dir * dt;
            // One frame for each 3.7 pixels travelled, so it rolls in step with its speed and
            // stops turning when the wind drops.
            tumbler.Phase += tumbler.Speed * aw / 3.7f * dt;
            var view = frames[tumbler.View = Anchor(tumbler.View)];
            tumbler.Busy = (tumbler.X - view.X) * tumbler.Dir <= view.Z + 160;
            // Touches the ground at even phases and is 2 pixels up at odd ones.
            float hop = 2 * Math.Abs(Maths.Sin(tumbler.Phase * Maths.PI / 2));
            if (tumbler.Busy) Show(Picture(tumblerArt, tumbler.Phase), new(tumbler.X, hop), tumbler.Order, Color.White, tumbler.Dir < 0);
        }
    }
}
