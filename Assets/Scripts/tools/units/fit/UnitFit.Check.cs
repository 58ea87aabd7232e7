using System.Globalization;

namespace Tarnwel;

// A report of every joint and of every unit that can be put together, for the log.
public static partial class UnitFit
{
    /// <summary>Logs all joints and all units. Every kit is left with the first choice of each part.</summary>
    public static void Check()
    {
        Ensure();
        string there = File.Exists(FilePath) ? "есть" : "нет";
        Log.Info($"fitcheck: файл правок {FilePath} — {there}, принято {Taken}, снято отставших {Dropped}");
        foreach (var joint in joints)
            Log.Info($"fitcheck стык {joint.Key} · {joint.Report()}{(joint.Moved ? "   ← правка" : "")}");
        foreach (var kit in kits) CheckKit(kit);
    }

    /// <summary>Logs every combination of a kit's parts; the first part changes fastest.</summary>
    static void CheckKit(Kit kit)
    {
        int all = kit.Axes.Aggregate(1, static (n, axis) => n * Math.Max(axis.Count, 1));
        for (int i = 0; i < all; i++)
        {
            string name = kit.Title;
            int left = i;
            foreach (var axis in kit.Axes)
            {
                int count = Math.Max(axis.Count, 1);
                axis.Index = left % count;
                left /= count;
                name += "/" + axis.Current;
            }
            CheckOne(kit, name);
        }
        foreach (var axis in kit.Axes) axis.Index = 0;
    }

    static void CheckOne(Kit kit, string name)
    {
        var unit = kit.Make();
        var chassis = Frame(unit.Chassis);
        if (unit.Whole)
        {
            Log.Info($"fitcheck {name} | лист {unit.Chassis} {Size(chassis)} | цельный, стыков нет");
            return;
        }
        Sprite body = Frame(unit.Body), head = Frame(unit.Head);
        float bodyTop = unit.BodyMount.Y + High(body), headTop = unit.HeadMount.Y + High(head);
        int wide = (int)Math.Max(Wide(chassis), Math.Max(Wide(body), Wide(head)));
        int high = (int)Math.Max(High(chassis), Math.Max(bodyTop, headTop));
        string parts = $"ход {unit.Chassis} {Size(chassis)} | корпус {unit.Body} {Size(body)} на {Mount(unit.BodyMount)}";
        string top = $"голова {unit.Head} {Size(head)} на {Mount(unit.HeadMount)}";
        // Some bodies have empty room above them, for what they throw into the air.
        bool empty = unit.HeadMount.Y + Tex.Ink(head).Last > unit.BodyMount.Y + Tex.Ink(body).Last;
        string warning = headTop <= bodyTop && !empty ? "   ← голова не выше корпуса" : "";
        Log.Info($"fitcheck {name} | {parts} | {top} | габарит {wide}x{high}{warning}");
    }

    public static string Size(Sprite sprite) => sprite.Lives() ? $"{(int)Wide(sprite)}x{(int)High(sprite)}" : "нет листа";

    /// <summary>Describes a mount point: its height, and in brackets how far it lies to the side, unless that is 0.</summary>
    public static string Mount(Vector2 at)
    {
        string height = ((int)at.Y).ToString(CultureInfo.InvariantCulture);
        return Maths.Near(at.X, 0) ? height : string.Create(CultureInfo.InvariantCulture, $"{height} (вбок {(int)at.X})");
    }
}
