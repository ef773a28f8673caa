/*
 * Tells a door's stage; Closed comes first and is the default.
 */
namespace Vantrel.Shooter;

public enum DoorState
{
    Closed,
    Opening,
    Open,
    Closing,
}
