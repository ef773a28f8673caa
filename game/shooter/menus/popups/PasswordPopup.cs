namespace Vantrel.Shooter;

/// <summary>Asks yes or no about something that is locked. It takes no text and compares nothing.</summary>
public sealed class PasswordPopup : QuestionPopup<PasswordPopup>;
