namespace Tarnwel.Runner;

static class Setting
{
    /// <summary>A whole number above zero from the environment; "otherwise" if none is set.</summary>
    public static int Of(string name, int otherwise) =>
        int.TryParse(Environment.GetEnvironmentVariable(name), out int value) && value > 0 ? value : otherwise;
}
