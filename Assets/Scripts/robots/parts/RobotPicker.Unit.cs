namespace Tarnwel;

public static partial class RobotPicker
{
    /// <summary>An entry of the picker: a head with a body, or the hero.</summary>
    public sealed class Unit
    {
        public RobotParts.Head Head;
        public RobotParts.Part Body;
        public bool Hero;

        public string Title => Hero ? "Протагонист" : Body.Title;
        public string Sub => Hero ? "" : Head.Title;

        /// <summary>Colour of the title, by the robot's trade; null for the usual colour.</summary>
        public Color? Tint => Hero ? null : RobotParts.JobOf(Head, Body) switch
        {
            Robot.Role.Builder => new(0.98f, 0.84f, 0.32f),
            Robot.Role.Gunner => REAP, // The red of the button that kills all robots.
            Robot.Role.Miner => new(1, 0.6f, 0.24f),
            Robot.Role.Repairman => new(0.43f, 0.76f, 1),
            _ => new(0.47f, 0.86f, 0.51f),
        };

        /// <summary>What remains to be chosen after the pick: a robot's chassis; null for the hero.</summary>
        public List<AssemblyMenu.Step> Steps => Hero ? null : [new("Ходовая", [.. Head.Chassis.Select(Offer)])];

        static AssemblyMenu.Option Offer(RobotParts.Part part) => new(part.Title, AssemblyMenu.First(part.Sheet));

        /// <summary>Returns the robot's sprites with their places, the lowest layer first.</summary>
        /// <param name="chassis">Its index among those that go with the head.</param>
        public List<(Sprite sprite, Vector2 offset)> Parts(int chassis)
        {
            if (Hero) return [(AssemblyMenu.First(WalkerKind.Legs.Sheet.Prefix + "_idle"), default)];
            var legs = Head.Chassis[Math.Clamp(chassis, 0, Head.Chassis.Count - 1)];
            var bodyAt = UnitFit.Fit(Head.Sheet, "body", legs.Sheet, Body.Sheet, new(legs.Side, legs.Mount));
            var headAt = UnitFit.Fit(Head.Sheet, "head", legs.Sheet, Body.Sheet, new(Body.Side, Body.Mount));
            return
            [
                (AssemblyMenu.First(legs.Sheet), default),
                (AssemblyMenu.First(Body.Sheet), bodyAt),
                (AssemblyMenu.First(Rig.VisorSheet(Head.Sheet, Body.Sheet)), bodyAt + headAt),
            ];
        }
    }
}
