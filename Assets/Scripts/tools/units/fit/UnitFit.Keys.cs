namespace Tarnwel;

// A joint between a robot's parts has the key "unit/slot/chassis+body". The slot names what is fitted, such as "lamp" or "dust". A part
// that doesn't matter to it is "*", so units that differ only in it share the joint. A slot on the head has the head's picture as body.
public static partial class UnitFit
{
    /// <summary>Stands in a key for any chassis, and also for any body.</summary>
    const string ANY_CHASSIS = "*";

    /// <summary>The gait of chassis on two legs.</summary>
    const string LEGS = "legs";

    // Whether a slot depends on the head's picture, on head and chassis, or on head and body.
    static bool OnHead(string slot) => slot is "lamp" or "visor" || Begins(slot, "look");

    static bool OnChassis(string slot) =>
        slot is "bob" or "dust" or "flamealpha" or "haze" or "hazew" or "dustx" || Begins(slot, "chassisturn");

    static bool OnBody(string slot) => Begins(slot, "spark") || Begins(slot, "bodyturn");

    static bool Begins(string text, string start) => text.StartsWith(start, StringComparison.Ordinal);

    /// <param name="unit">The head's sheet.</param>
    public static string Key(string unit, string slot, string chassis, string body) =>
        Key(unit, slot, chassis, body, RobotLook.IsNew);

    /// <param name="isNew">Whether robots have their new look, in which some heads have other pictures.</param>
    static string Key(string unit, string slot, string chassis, string body, bool isNew)
    {
        if (OnHead(slot)) (chassis, body) = (ANY_CHASSIS, Rig.VisorSheet(unit, body, isNew));
        else if (OnChassis(slot)) body = ANY_CHASSIS;
        else if (OnBody(slot)) chassis = ANY_CHASSIS;
        return $"{unit}/{slot}/{chassis}+{body}";
    }

    /// <summary>The key that holds now: the new drawings have joints of their own, where they need them.</summary>
    public static string Live(string unit, string slot, string chassis, string body)
    {
        string key = Key(unit, slot, chassis, body);
        return RobotLook.IsNew && byKey.ContainsKey(RobotLook.KEY + key) ? RobotLook.KEY + key : key;
    }

    public static string HpKey(string part) => "hp/" + part;

    /// <summary>
    /// Older files name the chassis for head and body slots too. Returns how far a key is from today's form: 0 if it has that
    /// form, 2 if it names a chassis without legs, else 1. If several keys turn into one, the one with the lowest rank is used.
    /// </summary>
    static int Rank(string key, out string now)
    {
        now = key;
        int plus = key.LastIndexOf('+');
        int pair = plus < 0 ? -1 : LastSlash(key, plus), slotAt = LastSlash(key, pair);
        if (slotAt < 0) return 0;

        string slot = key[(slotAt + 1)..pair], chassis = key[(pair + 1)..plus], body = key[(plus + 1)..];
        if (!OnHead(slot) && !OnBody(slot)) return 0;
        // Today a head slot names the head's picture where older files name a body.
        if (chassis == ANY_CHASSIS && !(OnHead(slot) && Begins(body, "body_"))) return 0;
        if (OnHead(slot)) body = Rig.VisorSheet(key[(LastSlash(key, slotAt) + 1)..slotAt], body);
        now = $"{key[..(pair + 1)]}{ANY_CHASSIS}+{body}";
        return chassis == ANY_CHASSIS || RobotParts.GaitOf(chassis) == LEGS ? 1 : 2;
    }

    /// <summary>The last slash before a place; −1 for none.</summary>
    static int LastSlash(string key, int before) => before <= 0 ? -1 : key.LastIndexOf('/', before - 1);
}
