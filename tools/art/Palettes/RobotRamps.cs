using static Tarnwel.Art.Ramp;

namespace Tarnwel.Art;

/// <summary>
/// Miner and Repair: the coats by which robots of one build are told apart. Overall and Boots: belly and boots that all workers
/// share. Straw: the gardeners' hats, an apron and a basket. Soot: smoke of a torch.
/// </summary>
static class RobotRamps
{
    public static readonly Ramp
        Miner = new(0x74341E, 0xB05A28, 0xE68638, 0xFFC07C), Repair = new(0x24426A, 0x386C9C, 0x62A2D0, 0xB4E0F4),
        Overall = Repair.Stained(Steel), Boots = Hazard.Stained(Copper), Straw = Hazard.Stained(Dust),
        Soot = new Ramp(0x1E1A24, 0x38343C, 0x5A5458, 0x807878).NoOutline;
}
