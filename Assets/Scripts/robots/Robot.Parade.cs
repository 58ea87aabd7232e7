namespace Tarnwel;

// How a robot shows its work on a stand.
public partial class Robot
{
    public enum ParadeAct { None, Work, Fire, Beam, Mend }
}
