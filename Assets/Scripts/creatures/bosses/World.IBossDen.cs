namespace Tarnwel;

public sealed partial class World
{
    /// <summary>Where a boss lives; creatures come out there, too.</summary>
    public interface IBossDen
    {
        /// <summary>Whether the boss lives.</summary>
        bool Alive { get; }

        /// <summary>World x of the middle of the hole from which creatures come. Walls keep their distance from it.</summary>
        float MouthX { get; }

        /// <summary>Whether the den is awake.</summary>
        bool Active { get; }

        /// <summary>World x from which the distance of a hero who may wake the den is measured.</summary>
        float NearX { get; }
        void Wake();
    }
}
