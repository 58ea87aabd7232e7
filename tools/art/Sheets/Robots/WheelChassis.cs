/*
 * Draws the wheeled chassis from the side, driving or parking, and in a turn, through two routines
 * handed to Family. The number of axles chooses how it parks: with two, a foot comes down and the
 * mudguards clamp the wheels; with more, skirts cover them. Parts drawn later cover earlier ones,
 * so the order of the calls matters in both routines.
 */
using static Tarnwel.Art.Form;
using static Tarnwel.Art.ParkingChassis;
using static Tarnwel.Art.RobotChassis;
using static Tarnwel.Art.Shapes;
using static Tarnwel.Art.WalkerKit;

namespace Tarnwel.Art;

/// <summary>Robots' chassis with wheels. Parked, they stand on a foot as well, or drop armour before the wheels.</summary>
static class WheelChassis
{
    public static readonly Sheet[] Sheets =
    [
        .. Wheels("chassis_worker_wheels", Worker, mount: 18, radius: 6, axles: [-10, 10]),
        .. Wheels("chassis_garden_wheels", Gardener, mount: 10, radius: 5, axles: [-10, 10]),
        .. Wheels("chassis_soldier_wheels", Soldier, mount: 17, radius: 5, axles: [-11, 0, 11]),
    ];

    static Sheet[] Wheels(string name, Livery livery, int mount, float radius, int[] axles) =>
        Family(name, mount, (p, frame, parked) =>
        {
            p.Add(Chamfer(-14, radius - 1, 28, 4, cut: 1, cutBelow: 1), Ramp.Steel);
            Belly(p, mount, livery, mount - radius);
            // Three axles put a wheel at 0, just where the foot would come down.
            if (axles.Length == 2) Jack(p, livery, radius, parked);
            // Mudguards that come down on the wheels are their brakes.
            bool clasps = parked > 0 && axles.Length == 2;
            foreach (int x in axles)
            {
                var hub = V(x, radius);
                // A raised mudguard goes on before its wheel. One that brakes is lowered onto the
                // tyre, by 1 pixel at half parked and 2 at the end, so it has to be drawn after
                // the wheel to show.
                if (!clasps) Mudguard(hub);
                p.Add(Ball(hub, radius).Flat(), Ramp.Gunmetal);
                Wheel(p, hub, radius - 1.9f, frame % Walk, Ramp.Ivory);
                if (clasps) Mudguard(hub - V(0, MathF.Round(2 * parked)));
            }
            if (axles.Length > 2) Skirts(p, livery, -16, 17, radius + 3, parked, deep: 5);

            // The gardeners' chassis is too low for them.
            void Mudguard(Vector2 hub)
            {
                // Cutting the ring 3 pixels above the hub leaves only the arc over the wheel. The
                // cut follows the hub it is given, so a lowered guard keeps its shape.
                if (mount > 12) p.AddSmooth(Ring(hub, radius + 2.4f, radius).And(Rows(hub.Y + 3, 30)), livery.Trim.Brighter(1));
            }
        }, (p, view) =>
        {
            if (!view.Frontal) Row(-Gauge);
            p.Add(view.Thick(Chamfer(-14, radius - 1, 28, 4, cut: 1, cutBelow: 1), -5, 5), Ramp.Steel);
            TurnedBelly(p, view, mount, livery, mount - radius);
            if (view.Frontal) Row(-Gauge);
            Row(Gauge);

            void Row(float across)
            {
                foreach (int x in axles)
                {
                    var tyre = Ball(V(x, radius), radius);
                    var (far, near) = (across - 2.5f, across + 2.5f);
                    // A full disc will do here instead of a ring, as the tyre drawn next covers
                    // all but the 2.4 pixels that stand out above it. The limit on mount must
                    // match the one in Mudguard.
                    if (mount > 12)
                        p.AddSmooth(view.Thick(Ball(V(x, radius), radius + 2.4f).And(Rows(radius + 3, 30)), far, near),
                            livery.Trim.Brighter(1));
                    var tread = p.Add(view.Thick(tyre, far, near), Ramp.Gunmetal, bevel: 0);
                    for (int y = 1; y < 2 * radius; y += 3) p.Brighten(tread.And(Rows(y, y + 1)), by: -1);
                    // Only the near row shows its hubs, and from the front the wheels are seen
                    // edge-on.
                    if (across < 0 || view.Frontal) continue;
                    p.Mark(view.Seen(tyre.Flat(), near), Ramp.Gunmetal);
                    TurnedWheel(p, view, V(x, radius), radius - 1.9f, near);
                }
            }
        });

    /// <summary>A foot that comes down between the wheels.</summary>
    static void Jack(Piece p, Livery livery, float radius, float parked)
    {
        if (parked == 0) return;
        // The foot lands at three quarters of parking and spreads by a pixel on each side at the
        // end. With radius 6, high is 3 at .25, 1 at .5 and 0 from .75 on, while the leg's top
        // stays at axle height.
        float high = parked < .75f ? MathF.Round((radius - 2) * (1 - parked / .75f)) : 0, wide = parked < 1 ? 3 : 4;
        Edged(p, Box(-1, high, 2, radius - high), Ramp.SteelLight.Brighter(1));
        Edged(p, Chamfer(-wide, high, 2 * wide, 2, cut: 1), livery.Trim.Brighter(1));
    }
}
