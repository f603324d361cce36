namespace Gloamfield.Client.Battles.Actors;

/// <summary>Of what a hurting buff takes its share: of who gave it, or of who has it.</summary>
public enum BuffSourceAttr { AttackerAtk = 1, AttackerMaxHp, SelfAtk, SelfMaxHp }
