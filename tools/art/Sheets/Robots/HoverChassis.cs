using static Tarnwel.Art.Form;
using static Tarnwel.Art.RobotChassis;
using static Tarnwel.Art.Shapes;
using static Tarnwel.Art.WalkerKit;

namespace Tarnwel.Art;

/// <summary>Robots' chassis that hover. They have a single frame.</summary>
static class HoverChassis
{
    public static readonly Sheet[] Sheets =
    [
        Hover("chassis_worker_hover", Worker, mount: 18),
        Hover("chassis_garden_hover", Gardener, mount: 9),
        Hover("chassis_jet", Soldier, mount: 18),
    ];

    /// <summary>Two jets beside the belly. The gardeners' chassis, which is lower, has an air cushion instead.</summary>
    static Sheet Hover(string name, Livery livery, int mount) => Chassis(name, mount, (p, _) =>
    {
        bool jets = mount > 12;
        foreach (int x in jets ? (int[])[-9, 9] : [-9, 0, 9])
        {
            float mouth = jets ? 6 : 3;
            p.Mark(Poly(x - 3, mouth, x + 3, mouth, x, jets ? -1 : -3), Ramp.Energy);
            p.Mark(Box(x - 1, mouth - 2, 2, 2), Ramp.Energy.Brighter(2));
        }
        Belly(p, mount, livery, jets ? 10 : 5);
        if (!jets) Edged(p, Pod(V(0, 5), 16, 2.6f, boxy: 3), livery.Trim.Brighter(.5f));
        foreach (int x in jets ? (int[])[-9, 9] : [])
        {
            var jet = Edged(p, Tapered(V(x, 16), V(x, 6), (Share: 0, Half: 2), (.3f, 4.4f), (.75f, 4.6f), (1, 3.6f)),
                livery.Trim.Brighter(1));
            p.Coat(jet.And(Rows(6, 8)), Ramp.SteelLight.Darker(.5f));
            p.Coat(jet.And(Rows(11, 12)), Ramp.Ivory);
        }
    }, frames: 1);
}
