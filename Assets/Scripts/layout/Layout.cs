namespace Tarnwel;

/// <summary>The rules by which large things stand in front of each other.</summary>
public static partial class Layout
{
    public sealed partial class Passport;
    public sealed partial class Window;
    public sealed partial class Bulk;
    public sealed partial class Trouble;
}
