namespace Tarnwel;

// The dust that a gorilla's steps and blows raise.
public sealed partial class Gorilla
{
    static readonly Color DUST = new(0.66f, 0.61f, 0.57f);
    static readonly Color LIGHT_GRIT = new(0.72f, 0.67f, 0.62f), DARK_GRIT = new(0.36f, 0.33f, 0.35f);

    /// <summary>Pixels in front of the middle at which the front and the hind foot tread.</summary>
    const float FRONT_FOOT = 9, HIND_FOOT = -7;

    /// <summary>The walk's frame that was seen last. The first one and the one halfway raise dust.</summary>
    int dustStep = -1;

    protected override void Animate(float dt)
    {
        base.Animate(dt);
        if (!Moved && State != St.Flee || AweStill || Rig.Step == dustStep) return;
        dustStep = Rig.Step;
        if (dustStep % Math.Max(Rig.WalkCycle / 2, 1) == 0) StepDust(X + (dustStep == 0 ? FRONT_FOOT : HIND_FOOT) * facing);
    }

    /// <summary>
    /// Raises the dust of a blow that lands at a world x; most of it flies back to the gorilla's own side of the map. There is
    /// none over water.
    /// </summary>
    void Pound(float at)
    {
        if (Water.Over(at)) return;
        World.I.DragDust(new(at, 0), Side, strength: 1);
        World.I.DragDust(new(at, 0), -Side, strength: 0.6f);
        for (int i = 0; i < 7; i++)
            Cloud(new(at + Vary(-6, 6), Vary(2, 14)), new(Vary(-6, 26) * Side, Vary(8, 30)), life: Vary(0.8f, 1.4f), alpha: 0.6f,
                size: Vary(3, 5), rise: 6, drag: 2.2f, grow: 1.6f);
        for (int i = 0; i < 16; i++)
            ThrowGrit(new(at + Vary(-3, 3), Vary(6, 22)), new(Vary(10, 60) * Side, Vary(15, 70)), Vary(0.7f, 1.2f),
                SharedRandom.Value < 0.6f ? 1.5f : 2.25f);
    }

    void StepDust(float x)
    {
        if (Water.Over(x)) return;
        World.I.DragDust(new(x, 0), -facing, strength: 0.4f);
        for (int i = 0; i < 4; i++)
            Cloud(new(x + Vary(-3, 3), Vary(0.5f, 3)), new(Vary(-10, 10) - 6 * facing, Vary(4, 14)), life: Vary(0.6f, 1.1f),
                alpha: 0.5f, size: Vary(2, 3.5f), rise: 4, drag: 2.5f, grow: 1.4f);
        for (int i = 0; i < 5; i++) ThrowGrit(new(x + Vary(-2, 2), 1), new(Vary(-25, 25), Vary(20, 45)), Vary(0.5f, 0.8f), 1.5f);
    }

    static void Cloud(Vector2 at, Vector2 vel, float life, float alpha, float size, float rise, float drag, float grow) =>
        Motes.Emit(at, vel, life, Biomes.TintSoil(DUST).WithAlpha(alpha), size, Motes.Look.Puff,
            accel: new(0, rise), drag: drag, grow: grow, order: ORDER_OVERLAY - 1);

    static void ThrowGrit(Vector2 at, Vector2 vel, float life, float size) =>
        Motes.Emit(at, vel, life, Biomes.TintSoil(SharedRandom.Value < 0.5f ? LIGHT_GRIT : DARK_GRIT), size,
            accel: new(0, -170), floor: 0.5f);
}
