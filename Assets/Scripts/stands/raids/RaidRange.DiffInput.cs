namespace Tarnwel;

public sealed partial class RaidRange
{
    /// <summary>Lets the pointer drag the skull of a difficulty plate.</summary>
    public sealed partial class DiffInput : Component
    {
        public DifficultyPlate Plate;
    }
}
