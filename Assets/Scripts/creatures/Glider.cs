/*
 * Defines a flying beast by its parts and configured damage and theft, and emits pollen grains
 * through a static method that needs no glider.
 */
namespace Tarnwel;

public partial class Glider : Beast
{
    static readonly Color PINK = new(1, 0.42f, 0.86f), VIOLET = new(0.8f, 0.48f, 1);

    public override BeastParts.Kind Kind => BeastParts.Glider;
    public override float HitDamage => Cfg.gliderDamage;
    public override float Theft => Cfg.gliderTheft;
    public override bool Flies => true;
    [Unbuilt] protected override void Think(float dt, World w) { }

    /// <summary>A grain of the pollen that creatures shed in the air.</summary>
    public static void PollenGrain(Vector2 at, int order)
    {
        static float U(float a, float b) => SharedRandom.Range(a, b);
        // Drawn once, since size and look must agree: about 35 in 100 grains are glows of 2.25,
        // the rest dots of 1.5. Colour is drawn apart from it.
        bool big = SharedRandom.Value < 0.35f;
        Motes.Emit(at, new(U(-8, 8), U(-11, -3)), U(2.4f, 3.8f), SharedRandom.Value < 0.5f ? PINK : VIOLET, big ? 2.25f : 1.5f,
            big ? Motes.Look.Glow : Motes.Look.Dot, accel: new(0, -2), drag: 0.8f, twinkle: 1.5f, order: order, unlit: true);
    }
}
