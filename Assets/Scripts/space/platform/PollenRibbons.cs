namespace Tarnwel;

/// <summary>Four ribbons of pollen under the platform, which a rocket has to break through.</summary>
public sealed partial class PollenRibbons
{
    /// <summary>The deck they hang under.</summary>
    public interface IDeck
    {
        float DeckY { get; }
        float Left { get; }
        float PadX { get; }

        /// <summary>How far a room's view has opened over the deck.</summary>
        float RoomShown { get; }
    }
}
