namespace Tarnwel;

public sealed partial class World
{
    /// <summary>Where a boss lives; creatures come out there, too.</summary>
    public interface IBossDen
    {
        bool Alive { get; }
        float MouthX { get; }

        /// <summary>Awake.</summary>
        bool Active { get; }

        /// <summary>From here a hero's distance counts.</summary>
        float NearX { get; }
        void Wake();
    }
}
