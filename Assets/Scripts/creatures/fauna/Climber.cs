namespace Tarnwel;

public partial class Climber : Grazer;
