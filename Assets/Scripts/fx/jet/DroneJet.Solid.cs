namespace Tarnwel;

public partial class DroneJet
{
    /// <summary>A thing in the jet's way, pixel by pixel.</summary>
    public sealed partial class Solid(bool[] mask, int w, int h)
    {
        public readonly int W = w, H = h;

        /// <summary>Row by row from the bottom.</summary>
        public readonly bool[] mask = mask;

        /// <summary>Where the lower left pixel lies in the world.</summary>
        public (int X, int Y) At;
    }
}
