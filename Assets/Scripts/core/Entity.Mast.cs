namespace Tarnwel;

public partial class Entity
{
    /// <summary>Draws the mast. Its lights run down while this thing would take energy, or else up while it has some to give.</summary>
    void DrawEnergyMast()
    {
        var foot = MastBase();
        float len = AntennaLen();
        // The heights of the mast's two middle segments.
        EnergyMast.Split(len, out float second, out float third);
        float shown = EnergyMast.Telescope(P, foot, antennaOut, second, third, EnergyMast.Top(len, second, third), AntennaOrder);
        int flow = antennaOut >= 0.99f && HasAntenna() ? FlowWay : 0;
        EnergyMast.Flow(P, foot, shown, flow, flowClock.Tick(flow), AntennaOrder + 2);
        var tip = foot + new Vector2(0, shown);
        float tipShown = EnergyMast.TipShown(antennaOut), seed = Object.Id * 0.37f;
        EnergyMast.Bead(P, tip, PixelPhase(), tipShown, glow: 0, seed, AntennaOrder);
    }

    /// <summary>The way that energy would flow through the mast: 1 up, −1 down, 0 for none.</summary>
    int FlowWay => CanAccept() ? -1 : CanSupply() ? 1 : 0;
}
