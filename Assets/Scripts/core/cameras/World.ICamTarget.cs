namespace Tarnwel;

public partial class World
{
    /// <summary>What a view can follow instead of its player's walker: machines, flights, a pilot on foot.</summary>
    public interface ICamTarget
    {
        float CamX { get; }

        /// <summary>The faster it goes, the wider the view; widest at <see cref="CamTop"/>.</summary>
        float CamVx { get; }
        float CamTop { get; }

        /// <summary>−1, 0 or 1: to which side the view runs ahead.</summary>
        int CamFace { get; }
    }
}
