namespace Tarnwel;

// Sprays of motes that fly out of a wound.
public static partial class HitFx
{
    /// <summary>Downward pull on blood, sparks, ash and molten drops, in pixels per second squared.</summary>
    const float FALL = 330, SPARK_FALL = 132, ASH_FALL = 165, MOLTEN_FALL = 231;

    /// <summary>One of the fire's three brighter colours, drawn at random each time.</summary>
    static Color Fire => Demise.FIRE[SharedRandom.Range(0, 3)];

    /// <summary>The velocity for an angle in radians and a speed.</summary>
    static Vector2 Along(float angle, float speed) => Maths.Direction(angle) * speed;

    /// <summary>Sprays blood straight up.</summary>
    public static void Fountain(Vector2 at, float speed, int n, float spread, int order)
    {
        if (World.I.Lives()) Blood(at, angle: Maths.PI / 2, speed, n, spread, order, life: 1.4f, big: 0.25f);
    }

    /// <summary>Sprays drops that fall to the ground and lie there for a moment.</summary>
    /// <param name="angle">Direction in which most of them fly, in radians.</param>
    /// <param name="spread">How far they fan out, 1 for some 70° to each side.</param>
    /// <param name="life">Factor on the seconds for which they are seen.</param>
    /// <param name="big">Share of the drops that are two pixels large.</param>
    static void Blood(Vector2 at, float angle, float speed, int n, float spread, int order, float life = 1, float big = 0.15f)
    {
        for (; n > 0; n--)
        {
            float off = SharedRandom.Value + SharedRandom.Value + SharedRandom.Value - 1.5f;
            Color color = Demise.AnyBlood();
            Motes.Emit(at, Along(angle + off * 1.3f * spread, speed * Vary(0.25f, 1)), life: Vary(0.7f, 1.4f) * life, color,
                size: SharedRandom.Value < big ? 2 : 1, accel: new(0, -FALL), order: order, floor: 0);
        }
    }

    /// <param name="slow">Least speed.</param>
    /// <param name="fast">Greatest speed.</param>
    /// <param name="toward">Side to which the sparks fly, −1 or 1; 0 if they fly all around.</param>
    static void Sparks(Vector2 at, int n, float slow, float fast, int toward, int order)
    {
        for (; n > 0; n--)
        {
            float way = toward == 0 ? Vary(0, 2 * Maths.PI) : Aside(toward);
            Motes.Emit(at, Along(way, Vary(slow, fast)) + new Vector2(0, 15), life: Vary(0.15f, 0.4f), Fire, size: 1,
                accel: new(0, -SPARK_FALL), order: order, unlit: true);
        }
    }

    /// <summary>A random angle that leads to this side, mostly a flat one.</summary>
    static float Aside(int toward) => (toward < 0 ? Maths.PI : 0) + (SharedRandom.Value + SharedRandom.Value - 1) * 1.4f;

    /// <param name="toward">Side to which most ash flies, −1 or 1; 0 if it flies all around.</param>
    static void Ash(Vector2 at, int n, int toward, int order)
    {
        for (; n > 0; n--)
            Motes.Emit(at, new(toward == 0 ? Vary(-60, 60) : Vary(-5, 30) * toward, Vary(5, 60)), life: Vary(0.4f, 0.7f),
                Demise.ASH[SharedRandom.Range(0, 3)], size: 1, accel: new(0, -ASH_FALL), order: order, floor: 0);
    }
}
