namespace Tarnwel;

public partial class World
{
    /// <summary>What a view can follow instead of its player's walker: machines, flights, a pilot on foot.</summary>
    public interface ICamTarget
    {
        /// <summary>World x that the view follows. The view's middle may run ahead of it, towards <see cref="CamFace"/>.</summary>
        float CamX { get; }

        /// <summary>
        /// Speed in pixels per second. The faster the target goes, the wider the view; it is widest at <see cref="CamTop"/>.
        /// </summary>
        float CamVx { get; }

        /// <summary>Speed in pixels per second at which the view is widest.</summary>
        float CamTop { get; }

        /// <summary>Side to which the view runs ahead: −1 left, 1 right, 0 for neither.</summary>
        int CamFace { get; }
    }
}
